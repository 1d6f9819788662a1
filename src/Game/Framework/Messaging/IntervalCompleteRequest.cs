/*
 * A signal without data: its type alone selects the subscribers.
 */
namespace Quillfen.Messaging.Request;

public sealed class IntervalCompleteRequest;
