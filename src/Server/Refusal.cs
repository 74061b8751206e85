namespace Backend;

/// <summary>Ends a request with a code. Whatever the request has changed until then is taken back.</summary>
sealed class Refusal(Code code, JToken details) : Exception(code.ToString())
{
    internal readonly Code Code = code;
    internal readonly JToken Details = details;
}
