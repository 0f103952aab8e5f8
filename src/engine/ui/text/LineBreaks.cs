namespace Engine;

/// <summary>Where a line may end: after blanks and hyphens, and beside Chinese characters, save where punctuation forbids it.</summary>
static class LineBreaks
{
    const string NeverFirst = ",.;:!?)]}%、。，．；：！？）】》〉」』〕”’％…—·～";
    const string NeverLast = "([{$¥（【《〈「『〔“‘￥";

    const int IdeographicSpace = 0x3000, FirstWideCharacter = 0x2E80;

    public static bool IsBlank(int character) => character is ' ' or '\t' or IdeographicSpace;

    public static bool Between(int character, int next)
    {
        if (IsBlank(character))
            return !IsBlank(next);
        if (IsBlank(next))
            return false;
        if (character == '-')
            return next is not (>= '0' and <= '9');
        return (IsWide(character) || IsWide(next)) && !Has(NeverFirst, next) && !Has(NeverLast, character);
    }

    // Inline pictures (0) break like Chinese characters.
    static bool IsWide(int character) => character is 0 or >= FirstWideCharacter;

    static bool Has(string set, int character) => character is > 0 and <= char.MaxValue && set.Contains((char)character);
}
