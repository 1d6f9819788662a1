/*
 * Checks the cut-ins that accompany skills: when the hit lands, what is darkened or raised
 * meanwhile, and whether field, camera and figures return to normal. Force, or a real command,
 * starts a skill, and the tests then run frames until PlayingCutin or the HP reaches the wanted
 * moment. Where the order matters, Watch writes hits and ends into _seen, and it has to be called
 * before the events in question. Lifted reads the drawing layer to tell who is raised above the
 * field.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;
using Quillfen.Game.Support;
using Xunit;

namespace Quillfen.Tests;

public sealed class CutinTests : BattleScreenTest
{
    /// <summary>Three opponents that outlast a few blows.</summary>
    private const int Quest = 105004;

    /// <summary>
    /// Ids of skills, unlike the indices into HeroSkills that UseSkill takes.
    /// </summary>
    private const int Wait = 1, FireAttack = 10110, FireHighlight = 10130;

    /// <summary>
    /// Filled by Watch in the order of the messages. xUnit creates a new instance for each test
    /// case, so it starts empty.
    /// </summary>
    private readonly List<string> _seen = [];

    [Fact]
    public void ABlowLandsOnOneBeatInFullLightAndEverythingReturns()
    {
        StartBattle(Quest);
        var target = Battle.EnemyList[1];
        var hp = target.Data.NowHp;
        var hero = Force(FireAttack, () => target);
        var (model, hits) = (hero.GetSkeletonAnimationWrapper()!.Skeleton, new List<double>());
        // Subscribed before the attack plays, so that a hit that came too early or twice would be
        // counted as well.
        model.Hit += _ => hits.Add(Host.Time.Now);

        PlayUntil(() => target.Data.NowHp < hp, "the hit");
        var landed = Host.Time.Now;
        Assert.Equal("attack_fire", PlayingCutin);
        Assert.Equal("Damage", target.GetSkeletonAnimationWrapper()!.Skeleton.Current);
        // The attacker has moved to the right of the target, 0.8 to 1.5 units from its place.
        Assert.InRange(model.Place.WorldPosition.X - target.GetBattlePlace().X, 0.8f, 1.5f);
        Assert.False(InScene<SkillBlackFadeView>().BlackImage.IsActive);
        Assert.Equal([target, hero], Lifted());
        // Gives the figure's hit event and the camera shake a chance to follow the loss of HP.
        Driver.Frames(2);
        // Exactly one hit, at most 0.04 seconds from the moment the HP fell.
        Assert.Equal(landed, Assert.Single(hits), 0.04);
        Assert.NotEqual(Vector2.Zero, Camera.Main!.Offset);

        PlayUntil(() => PlayingCutin != "attack_fire", "the attack's end");
        Assert.Equal(0, Vector2.Distance(hero.GetBattlePlace(), model.Place.WorldPosition), 0.001f);
        Assert.Empty(Lifted());
    }

    [Fact]
    public void AHighlightPlaysItsTwoCutinsInOrderAndTheCameraReturns()
    {
        StartBattle(Quest);
        Force(FireHighlight, () => Battle.EnemyList[0]);
        using var watching = Watch();
        PlayUntil(() => PlayingCutin == "cutin_highlight", "the opening");
        var began = Host.Time.Now;
        Driver.Seconds(0.5);
        Assert.True(Driver.Sees("街灯いっせい点灯", InScene<BattleCutinPresenter>().NowPlayDirector!.Object));

        var dark = InScene<SkillBlackFadeView>().BlackImage;
        // Also stops if the field brightens before the hit. The next check then fails, which
        // proves that the darkness lasted until the blow.
        PlayUntil(() => dark.Alpha < 0.39 || _seen.Contains("hit in finish_fire"), "the hit");
        Assert.Equal(0.4f, dark.Alpha, 0.001f);
        Assert.Equal(5, Camera.Main!.Size, 0.1f);
        // Three entries are the end of the opening, the hit and the end of the finish.
        PlayUntil(() => _seen.Count >= 3, "both ends");

        Assert.Equal(["end", "hit in finish_fire", "end"], _seen.Take(3));
        Assert.InRange(Host.Time.Now - began, 2, 3);
        // The camera had closed in to a size of 5 and must be back at 5.6 in the middle.
        Assert.Equal((5.6f, Vector2.Zero), (Camera.Main.Size, Camera.Main.Place.Position));
    }

    [Fact]
    public void WhateverTimelinesASkillCombinesTheFieldIsAsLightAsBeforeAndEverybodyInTheirPlace()
    {
        StartBattle(Quest);
        PlayUntilInput();
        var hero = Actor;
        // The outer keys group the cut-ins, and the inner entries pair a file name with the class
        // that plays it.
        var parts = Sources.Read<Dictionary<string, Dictionary<string, string>>>("tables/cutins.json");
        var cutins = parts.Values.SelectMany(part => part).Select(cutin => new SkillCutin
        {
            CutinFilename = cutin.Key.Replace("{element}", "fire", StringComparison.Ordinal),
            Info = new CutinData(cutin.Value),
        }).ToList();
        var dark = InScene<SkillBlackFadeView>().BlackImage;
        var wait = new BattleSkill(SkillMaster.Find(Wait)!, hero, 0, null);
        // Without this, the wait would give the hero a further action each time it is executed in
        // the loop.
        wait.Effects.RemoveAll(GivesAnotherAction);

        // Goes through the ordered pairs, including a cut-in followed by itself, so four cut-ins
        // would make sixteen runs. What one leaves behind may matter only to certain successors.
        foreach (var (first, second) in cutins.SelectMany(first => cutins.Select(second => (first, second))))
        {
            // The same skill object serves all pairs, so the previous pair has to go first.
            wait.CutinEntities.Clear();
            wait.CutinEntities.AddRange([new(first), new(second)]);
            // The cut-ins are announced before the skill is executed, and PlayCutin then runs them
            // to their end.
            Battle.SkillInvoker.SendBattleCutinMessage(hero, hero, wait);
            Battle.SkillInvoker.ExecSkill(hero, hero, wait, isActive: true);
            Run(Battle.PlayCutin);
            Driver.Seconds(0.3);
            // Checked after each pair, so the message names the pair that is to blame.
            Assert.True(!dark.IsActive && Lifted().Count == 0 && Camera.Main is { Size: 5.6f, Place.Position: { X: 0, Y: 0 } },
                $"{first.CutinFilename} and {second.CutinFilename} leave something behind");
        }
    }

    [Theory]
    [InlineData(11820, "attack_shadow")]
    [InlineData(11020, "attack_earth")]
    public void ASkillOfTwoStepsStrikesTwice(int skillId, string cutin)
    {
        StartBattle(Quest);
        Force(skillId, () => Battle.EnemyList[0]);
        using var watching = Watch();
        PlayUntil(() => _seen.Contains("end"), "the attack's end");
        // Two hits before a single end mean that both steps strike within one cut-in.
        Assert.Equal(["hit in " + cutin, "hit in " + cutin, "end"], _seen.Take(3));
    }

    [Theory]
    [InlineData("attack_nobody_wrote", "NormalAttack", "attack_nobody_wrote_is_missing")]
    [InlineData("attack_fire", "Fireworks", "the class 'Fireworks'")]
    public void ACutinThatCannotPlayIsSkippedAndItsHitLands(string address, string className, string error)
    {
        StartBattle(Quest);
        var target = Battle.EnemyList[0];
        var hp = target.Data.NowHp;
        // Replaces the second of the highlight's two cut-ins, the one with the hit, so the damage
        // has to land without it.
        Force(FireHighlight, () => target, skill =>
            skill.CutinEntities[1] = new(new SkillCutin { CutinFilename = address, Info = new CutinData(className) }));

        PlayUntil(() => target.Data.NowHp < hp, "the hit");
        Driver.Seconds(0.3);

        ExpectError(error);
        // This class name marks the case of the missing file, where the failed load is reported as
        // a second error.
        if (className == "NormalAttack")
        {
            ExpectError("Resource load failed");
        }

        Assert.False(InScene<SkillBlackFadeView>().BlackImage.IsActive);
    }

    [Fact]
    public void AnEnemysAnchorsAreMirroredAndAWholeSideIsAimedAtTheMiddle()
    {
        StartBattle(101003);
        // The player is created but not started, because the anchors that the processor sets are
        // all that is examined.
        var director = Run(() => ResourceLoader.Load<Template>("attack_none", BattleScene)).Create<TimelinePlayer>();
        var anchors = director.Object.Get<TimelineComponent>()!;
        var (enemy, hero) = (Battle.EnemyList[1], Battle.TeamList[3]);

        Run(() => new NormalAttackPlayableProcessor("", enemy, hero, Target.Enemy).Process(director));
        Assert.Equal(0, Vector2.Distance(new Vector2(-0.1f, -0.025f), anchors.InvokerCameraTransform!.WorldPosition), 0.001f);
        Assert.Equal(new Vector2(-1, 0.25f), anchors.InvokerEffectTransform!.WorldPosition);
        // An enemy's attack is mirrored, so the anchor stands at the hero's place with a
        // horizontal scale of -1.
        Assert.Equal((new Vector2(2, -1.4f), -1), (anchors.TargetTransform!.WorldPosition, anchors.TargetTransform.Scale.X));

        // With no single target, the anchor goes to the middle of the field and is not mirrored,
        // as a hero is acting.
        Run(() => new NormalAttackPlayableProcessor("", Battle.TeamList[0], null, Target.EnemyAll).Process(director));
        Assert.Equal(0, Vector2.Distance(new Vector2(0.1f, 0.7f), anchors.InvokerCameraTransform.WorldPosition), 0.001f);
        Assert.Equal((Vector2.Zero, 1), (anchors.TargetTransform.WorldPosition, anchors.TargetTransform.Scale.X));
    }

    [Fact]
    public void AWoundedHeroGetsItsCutinAndItsHighlightShowsTheDamagedFigureUntilItIsHealed()
    {
        StartBattle(Quest);
        PlayUntilInput();
        var hero = Battle.NowAttackCharacter!;
        // Found before the damage, since the pattern used for the search changes with it. The view
        // may still be hidden.
        var figure = InScene<BattleCutinPresenter>().Object.FindAll<PreCutinView>(includeHidden: true)
            .Single(view => view.Hero.Pattern == hero.GetFigureFilename()).Hero;

        // Just enough to drop below half: of 100 HP, 51 are taken and 49 remain.
        ChangeHp(hero, (hero.Data.MaxHp / 2) + 1);
        Assert.Equal(hero.GetFigureBaseFilename() + "_skin1", figure.Pattern);
        Force(FireAttack, () => Battle.EnemyList[0]);
        PlayUntil(() => PlayingCutin == "cutin_damaged", "the damaged cut-in");

        // Negative damage heals. In the same example, 49 becomes 51, which is above half again.
        ChangeHp(hero, -2);
        Assert.Equal(hero.GetFigureFilename(), figure.Pattern);
    }

    [Fact]
    public void AReserveHasItsCutinsWhenItEnters()
    {
        Open("Main_QuestTeamselect", new JObject { ["questId"] = Quest });
        Driver.Tap(Driver.RowOf<BattleSupportBanner>("みかん箱"));
        Tap("BattleButton");
        PlayUntilInput();
        var reserve = Assert.Single(Battle.SubTeamList);
        // Someone other than the hero who is choosing, so that the current turn can go on.
        var falling = Battle.TeamList.First(hero => hero != Actor);
        ChangeHp(falling, falling.Data.NowHp);
        // The others attack until the reserve gets its first turn.
        for (; Actor != reserve; PlayUntilInput())
        {
            UseSkill(0);
        }

        // Pays for the third skill, whatever the attacks before have left.
        Battle.ViewHolder.SetView(999);
        UseSkill(2);
        PlayUntil(() => PlayingCutin == "cutin_highlight", "the reserve's highlight");
        var shown = InScene<BattleCutinPresenter>().NowPlayDirector!.Object.Find<PreCutinView>()!;
        // Compares the beginning only, so a suffix on the pattern does not matter.
        Assert.StartsWith(reserve.GetFigureFilename(), shown.Hero.Pattern);
    }

    [Fact]
    public void TheFirstNightPlaysItsDirectionsAndChangesItsMusicInTurnThree()
    {
        StartBattle(101006);
        PlayUntil(() => PlayingCutin == "direction_premiere", "the boss's entrance");
        Driver.Seconds(1);
        Assert.Equal([Battle.EnemyList[1]], Lifted());
        Assert.True(Camera.Main!.Place.WorldPosition.X < 0);
        Assert.StartsWith("bgm_battle", Music);

        // Needs both a turn value of at least 2 and the glare, so the loop goes on until they
        // coincide.
        while (Battle.NowTurn.Value < 2 || PlayingCutin != "direction_glare")
        {
            PlayUntil(() => IsChoosing || PlayingCutin == "direction_glare", "a hero's turn");
            if (IsChoosing)
            {
                // The heroes wait instead of attacking, so the enemies survive. Without the
                // removal, a waiting hero would be given another action.
                Force(Wait, () => Battle.NowAttackCharacter!, wait => wait.Effects.RemoveAll(GivesAnotherAction));
                // Leaves the choosing state before the loop looks again, or the same input would
                // be answered twice.
                PlayUntil(() => !IsChoosing, "the wait");
            }
        }

        PlayUntil(() => PlayingCutin == "Glaring", "the lamps");
        PlayUntilInput();
        Assert.StartsWith("bgm_boss", Music);
        var lamps = InScene<BattleDirections>().DirectionArea;
        Assert.Equal((true, false), (lamps.FindChild("Beams")!.IsActive, lamps.FindChild("Beam")!.IsActive));
        Assert.Equal((5.6f, Vector2.Zero), (Camera.Main.Size, Camera.Main.Place.Position));
    }

    private static string Music => SoundManager.Instance.NowPlayBGMRequest!.Filename;

    private static bool IsChoosing =>
        Battle.NowAttackCharacter is { IsEnemy: false, InputSkillState: BattleCharacter.InputState.Inputting };

    private static bool GivesAnotherAction(SkillEffectEntity effect) => effect.SkillEffectBase.HasClass<MoreTurn>();

    private static List<BattleCharacter> Lifted() =>
        [.. Battle.GetAllCharacter().Where(one => one.GetSkeletonAnimationWrapper()!.Skeleton.Layer == DrawLayers.SkillCharacter)];

    /// <summary>
    /// Positive damage wounds and negative damage heals. The frame at the end lets the views follow
    /// the new HP.
    /// </summary>
    private void ChangeHp(BattleCharacter character, int damage)
    {
        character.Data.ChangeHp(damage, null);
        character.Data.ApplyTemporaryHp();
        Driver.Frames();
    }

    /// <summary>
    /// Disposing the result ends both subscriptions. The cut-in's name is read at the moment of the
    /// hit, and SkillCutinPlayMessage is taken as a cut-in's end.
    /// </summary>
    private IDisposable Watch() => Disposable.Combine(
        Messenger.Subscribe<SkillEmitMessage>(_ => _seen.Add("hit in " + PlayingCutin)),
        Messenger.Subscribe<SkillCutinPlayMessage>(_ => _seen.Add("end")));
}
