#include "engine/drawing/text/TextParts.h"

#include "base/text/Letters.h"
#include "engine/drawing/text/Fonts.h"

#include <cctype>
#include <charconv>

namespace
{
// Reads a tag such as "<color=#FF0000>" at the start of the text. Returns its length, or 0 if there is none.
size_t ReadTag(std::string_view text, std::optional<Color>& tint, float& alpha)
{
    const size_t end = text[0] == '<' ? text.find('>') : text.npos;
    if (end == text.npos)
        return 0;
    const std::string_view tag = text.substr(1, end - 1);
    const auto number = [&](size_t from, size_t digits) -> std::optional<uint32_t>
    {
        uint32_t value = 0;
        const char* last = tag.data() + tag.size();
        if (tag.size() != from + digits || std::from_chars(tag.data() + from, last, value, 16).ptr != last)
            return std::nullopt;
        return value;
    };
    if (tag == "/color")
        tint.reset();
    else if (tag == "/alpha")
        alpha = 1;
    else if (const auto rgb = number(7, 6); rgb && tag.starts_with("color=#"))
        tint = Color::Hex(*rgb);
    else if (const auto opacity = number(7, 2); opacity && tag.starts_with("alpha=#"))
        alpha = float(*opacity) / 255;
    else
        return 0;
    return end + 1;
}

// Whether the last word is a single Cyrillic letter that belongs to what follows, such as "в" or "і".
bool EndsInSingleLetter(std::string_view text)
{
    const std::string_view word = text.substr(text.rfind(' ') + 1);
    return word.size() == 2 && word[0] >= '\xD0' && word[0] <= '\xD3' && word != "б" && word != "ж";
}

class PartReader
{
public:
    PartReader(Fonts& fonts, FontWeight weight, bool isEdited) : _fonts(fonts), _weight(weight), _isEdited(isEdited) {}

    std::vector<TextPart> Read(std::string_view text, bool hasTags)
    {
        while (!text.empty())
        {
            size_t length = hasTags ? ReadTag(text, _tint, _alpha) : 0;
            if (length)
            {
                Finish();
                text.remove_prefix(length);
                // A tag changes the letters after it, not those before.
                _next.Tint = _tint;
                _next.Alpha = _alpha;
                continue;
            }
            const std::string_view symbol = TakeSymbol(text);
            // No line begins with a dash, and no Russian or Ukrainian one ends in a word of a single letter.
            const bool isKeptTogether = symbol == " " && !_next.Text.empty() && !_isEdited &&
                                        (text.starts_with("—") || EndsInSingleLetter(_next.Text));
            if (symbol == "\n" || (symbol == " " && !isKeptTogether))
            {
                // Blanks in a row belong together.
                if (symbol == "\n" || !_next.Blanks || !_next.Text.empty())
                    Finish();
                if (symbol == " ")
                    ++_next.Blanks;
                else
                    StartLine();
            }
            else if (_fonts.IsEmoji(symbol))
                AddEmoji(symbol, text);
            else if (symbol != "\r")
                _next.Text += symbol;
        }
        Finish();
        return std::move(_parts);
    }

private:
    void Finish()
    {
        if (_next.Text.empty() && !_isEdited)
            return;
        Add();
        _next.Text.clear();
    }

    // A part by itself, since it has a typeface of its own. No line begins with punctuation that follows it.
    void AddEmoji(std::string_view emoji, std::string_view rest)
    {
        if (!_next.Text.empty())
            Finish();
        _next.Text = emoji;
        _next.MayStartLine = true;
        Finish();
        _next.MayStartLine = !rest.empty() && !std::ispunct((unsigned char)rest[0]);
    }

    void StartLine()
    {
        _next.Blanks = 0;
        // Two line ends in a row: the line between them is a part without letters.
        if (_next.StartsLine)
            Add();
        _next.StartsLine = true;
    }

    void Add()
    {
        _next.Width = _fonts.Width(_weight, _next.Text);
        _parts.push_back(_next);
        _next.Blanks = 0;
        _next.StartsLine = false;
        _next.MayStartLine = false;
    }

    Fonts& _fonts;
    FontWeight _weight;
    bool _isEdited;
    std::optional<Color> _tint;
    float _alpha = 1;
    TextPart _next;
    std::vector<TextPart> _parts;
};

// How many bytes of the word have room in a line; at least one letter.
size_t FittingLength(std::string_view word, Fonts& fonts, FontWeight weight, float limit)
{
    // The widths of single letters are usually cached, and give a good first estimate.
    std::vector<size_t> ends;
    size_t count = 0;
    float width = 0;
    for (std::string_view rest = word; !rest.empty() && width < 2 * limit;)
    {
        const size_t start = word.size() - rest.size();
        TakeLetter(rest);
        ends.push_back(word.size() - rest.size());
        width += fonts.Width(weight, word.substr(start, ends.back() - start));
        count += width <= limit;
    }
    const auto fits = [&](size_t letters) { return fonts.Width(weight, word.substr(0, ends[letters - 1])) <= limit; };
    while (count < ends.size() && fits(count + 1))
        ++count;
    while (count > 1 && !fits(count))
        --count;
    return ends[std::max<size_t>(count, 1) - 1];
}
}

std::vector<TextPart> ReadTextParts(Fonts& fonts, FontWeight weight, std::string_view text, bool hasTags, bool isEdited)
{
    return PartReader(fonts, weight, isEdited).Read(text, hasTags);
}

void BreakLongWords(std::vector<TextPart>& parts, Fonts& fonts, FontWeight weight, float limit)
{
    std::vector<TextPart> pieces;
    for (TextPart& part : parts)
    {
        if (part.Width <= limit || limit <= 0)
        {
            pieces.push_back(std::move(part));
            continue;
        }
        const std::string word = std::move(part.Text);
        for (std::string_view rest = word; !rest.empty(); part = {.MayStartLine = true})
        {
            part.Text = rest.substr(0, FittingLength(rest, fonts, weight, limit));
            part.Width = fonts.Width(weight, part.Text);
            rest.remove_prefix(part.Text.size());
            pieces.push_back(std::move(part));
        }
    }
    parts = std::move(pieces);
}
