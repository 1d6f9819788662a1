namespace Quillfen.LocalServer.Rules;

/// <summary>Validates a team choice against the player's cards and the quest's rules, and returns its heroes.</summary>
public sealed class TeamValidator(PlayerGame game)
{
    private const int Slots = 3;

    /// <param name="question">The team selection step, as it was sent to the client.</param>
    public List<ChosenHero> Choose(TeamChoice choice, TeamEditQuestEvent question)
    {
        var rules = new PlaceRules(game, choice).Arrange(question.Constraints ?? []);
        var heroes = new List<ChosenHero>();
        for (var place = 1; place <= Team.Places; place++)
        {
            var rule = rules[place - 1];
            var hero = place == choice.SupportPosition && choice.HasSupport
                ? ChooseSupport(choice, question)
                : FindHero(choice, place, rule);
            if (hero is null)
            {
                continue;
            }

            if (hero.SupportCard is null)
            {
                Check(hero, rule);
            }

            heroes.Add(hero);
        }

        // A quest that supplies heroes can be played with them alone.
        if (heroes.Exists(hero => hero.SupportCard is null) || !rules.OfType<SystemCardFixed>().Any())
        {
            Check(heroes);
        }

        return heroes;
    }

    /// <summary>
    /// The team for the next battle of a quest: the chosen heroes who are still there or, when nobody is left or the quest lets nobody
    /// choose, a saved team. It refuses nobody, because not every quest can be left.
    /// </summary>
    public List<ChosenHero> FindFighters(List<ChosenHero>? chosen) =>
        game.Inventory.FindPresent(chosen ?? []) is { Count: > 0 } present ? present : FindSavedTeam();

    /// <summary>No own hero or sidekick may appear twice, and no character may be its own sidekick.</summary>
    public void Check(IReadOnlyCollection<ChosenHero> heroes)
    {
        var own = heroes.Where(hero => hero.SupportCard is null).ToList();
        var stocks = own.ConvertAll(hero => game.Inventory.RequireHero(hero.HeroCardId).StockId);
        var sidekicks = own.Where(hero => hero.SidekickCardId != 0).Select(hero => hero.SidekickCardId).ToList();
        if (own.Count == 0 || stocks.Distinct().Count() < stocks.Count || sidekicks.Distinct().Count() < sidekicks.Count)
        {
            throw Refusal.BadInput();
        }

        foreach (var hero in own)
        {
            CheckCards(hero);
        }
    }

    private void CheckCards(ChosenHero chosen)
    {
        var hero = game.Inventory.RequireHero(chosen.HeroCardId);
        if (chosen.SidekickCardId != 0 && !CardGrowth.CanPair(hero, game.Inventory.RequireSidekick(chosen.SidekickCardId)))
        {
            throw Refusal.BadInput();
        }

        var skills = chosen.EquipmentSkillIds.Where(id => id != 0).ToList();
        var learned = game.Player.EquipableSkills.Find(hero.StockId) ?? [];
        if (chosen.EquipmentSkillIds.Count > Slots || skills.Distinct().Count() < skills.Count)
        {
            throw Refusal.BadInput();
        }

        if (skills.Except(learned).Any())
        {
            throw Refusal.NotOwned();
        }
    }

    private ChosenHero? FindHero(TeamChoice choice, int place, TeamConditionBase? rule)
    {
        if (rule is SystemCardFixed guest)
        {
            return new ChosenHero { SupportCard = guest.SystemCard };
        }

        if (choice.Positions is not { } chosen)
        {
            return FindSaved(choice.TeamId, place);
        }

        if (chosen.GetValueOrDefault(place) is not { Hero: { CardOwnerType: CardOwnerType.User } hero } cards)
        {
            return null;
        }

        return new ChosenHero
        {
            HeroCardId = hero.CardId,
            SidekickCardId = cards.Sidekick?.CardId ?? 0,
            UseFanValue = hero.UseFanValue,
            UseSealSkillEffect = hero.UseSealSkillEffect,
            EquipmentSkillIds = hero.EquipmentSkillIds ?? [],
        };
    }

    private ChosenHero? FindSaved(int teamId, int place)
    {
        var team = game.Player.Teams.Find(teamId) ?? throw Refusal.BadInput();
        return game.Inventory.FindPresent(team.Positions.FindAll(one => one.PositionId == place).ConvertAll(one => one.ToHero()))
            .SingleOrDefault();
    }

    /// <summary>The active team or, since that may be empty, another one or else the first heroes.</summary>
    private List<ChosenHero> FindSavedTeam()
    {
        var active = game.Player.Profile.Value.ActiveTeamId;
        return game.Player.Teams.All.OrderBy(team => team.TeamId != active)
            .Select(team => game.Inventory.FindPresent(team.Positions.ConvertAll(place => place.ToHero())))
            .FirstOrDefault(heroes => heroes.Count > 0)
            ?? [.. game.Player.Heroes.All.Where(card => card.IsActive).Take(Team.Places - 1)
                .Select(card => new ChosenHero { HeroCardId = card.CardId })];
    }

    /// <summary>The support hero must be one of those offered, which are at the quest's level already.</summary>
    private static ChosenHero ChooseSupport(TeamChoice choice, TeamEditQuestEvent question) => new()
    {
        SupportCard = TeamStep.FindOffers(question).FirstOrDefault(card => card.PlayerId == choice.SupportPlayerId
            && card.CardId == choice.SupportCardId && card.SupportGroupPosition == choice.SupportPositionId)
            ?? throw Refusal.NotOwned(),
    };

    /// <summary>The quest's restriction for this position.</summary>
    private void Check(ChosenHero hero, TeamConditionBase? rule)
    {
        var card = game.Inventory.RequireHero(hero.HeroCardId);
        if (!PlaceRules.Allows(rule, card))
        {
            throw Refusal.BadInput();
        }

        if (rule is UserCardLevelFixed limit)
        {
            (hero.FixedLevel, hero.IsLevelFixed) = (limit.FixedLevel, limit.IsFix);
        }
    }
}
