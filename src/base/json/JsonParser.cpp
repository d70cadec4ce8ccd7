#include "base/errors/Errors.h"
#include "base/json/Json.h"
#include "base/text/Letters.h"

#include <algorithm>
#include <cstring>

// Reads one JSON text from front to back.
class JsonParser
{
public:
    JsonParser(std::string_view text, int maxValues)
        : _begin(text.data()),
          _at(_begin),
          _end(_begin + text.size()),
          _valuesLeft(maxValues)
    {
    }

    Json ReadDocument()
    {
        if (_end - _at >= 3 && std::memcmp(_at, "\xEF\xBB\xBF", 3) == 0)
            _at += 3;
        Json document;
        SkipSpaces();
        ReadValue(document, 0);
        SkipSpaces();
        if (_at != _end)
            Fail("the document has ended here");
        return document;
    }

private:
    // A document from outside must not exhaust the stack.
    static constexpr int MaxDepth = 200;

    [[noreturn]] void Fail(const char* message) const
    {
        const char* lineBegin = _begin;
        int line = 1;
        for (const char* at = _begin; at < _at; ++at)
            if (*at == '\n')
            {
                ++line;
                lineBegin = at + 1;
            }
        throw FormatError(
            "line " + std::to_string(line) + ", column " + std::to_string(_at - lineBegin + 1) + ": " + message);
    }

    void SkipSpaces()
    {
        while (_at != _end && (*_at == ' ' || *_at == '\n' || *_at == '\r' || *_at == '\t'))
            ++_at;
    }

    bool Take(char letter)
    {
        if (_at == _end || *_at != letter)
            return false;
        ++_at;
        return true;
    }

    void TakeWord(std::string_view word)
    {
        if (size_t(_end - _at) < word.size() || std::memcmp(_at, word.data(), word.size()) != 0)
            Fail("a value is missing");
        _at += word.size();
    }

    void ReadValue(Json& value, int depth)
    {
        if (depth > MaxDepth)
            Fail("nested too deeply");
        if (--_valuesLeft < 0)
            Fail("too many values");
        switch (_at == _end ? '\0' : *_at)
        {
        case '{':
            return ReadObject(value._value.emplace<std::vector<JsonMember>>(), depth);
        case '[':
            return ReadArray(value._value.emplace<std::vector<Json>>(), depth);
        case '"':
            return ReadText(value._value.emplace<std::string>());
        case 't':
            TakeWord("true");
            value._value = true;
            return;
        case 'f':
            TakeWord("false");
            value._value = false;
            return;
        case 'n':
            return TakeWord("null");
        default:
            ReadNumber(value._value.emplace<Json::Number>().Text);
        }
    }

    void ReadArray(std::vector<Json>& items, int depth)
    {
        ++_at;
        SkipSpaces();
        if (Take(']'))
            return;
        do
        {
            SkipSpaces();
            ReadValue(items.emplace_back(), depth + 1);
            SkipSpaces();
        } while (Take(','));
        if (!Take(']'))
            Fail("\",\" or \"]\" is missing");
    }

    void ReadObject(std::vector<JsonMember>& members, int depth)
    {
        ++_at;
        SkipSpaces();
        if (Take('}'))
            return;
        do
        {
            SkipSpaces();
            if (_at == _end || *_at != '"')
                Fail("a name in quotes is missing");
            JsonMember& member = members.emplace_back();
            ReadText(member.Name);
            SkipSpaces();
            if (!Take(':'))
                Fail("\":\" is missing");
            SkipSpaces();
            ReadValue(member.Value, depth + 1);
            SkipSpaces();
        } while (Take(','));
        if (!Take('}'))
            Fail("\",\" or \"}\" is missing");
        MergeDuplicates(members);
    }

    // When members have the same name, the first one stays in its place and takes the value of the last.
    static void MergeDuplicates(std::vector<JsonMember>& members)
    {
        std::vector<size_t> order;
        if (members.size() <= 12)
        {
            bool hasDuplicates = false;
            for (size_t i = 1; i < members.size(); ++i)
                for (size_t j = 0; j < i; ++j)
                    hasDuplicates |= members[i].Name == members[j].Name;
            if (!hasDuplicates)
                return;
        }
        for (size_t i = 0; i < members.size(); ++i)
            order.push_back(i);
        std::stable_sort(
            order.begin(), order.end(), [&](size_t a, size_t b) { return members[a].Name < members[b].Name; });
        std::vector<bool> isDuplicate(members.size());
        for (size_t i = 1, first = 0; i < order.size(); ++i)
        {
            if (members[order[i]].Name != members[order[first]].Name)
            {
                first = i;
                continue;
            }
            members[order[first]].Value = std::move(members[order[i]].Value);
            isDuplicate[order[i]] = true;
        }
        size_t kept = 0;
        for (size_t i = 0; i < members.size(); ++i)
            if (!isDuplicate[i])
            {
                if (kept != i)
                    members[kept] = std::move(members[i]);
                ++kept;
            }
        members.resize(kept);
    }

    void SkipDigits()
    {
        const char* first = _at;
        while (_at != _end && *_at >= '0' && *_at <= '9')
            ++_at;
        if (_at == first)
            Fail(first == _end ? "the text ends too early" : "a value is missing");
    }

    void ReadNumber(std::string& text)
    {
        const char* first = _at;
        Take('-');
        const char* whole = _at;
        SkipDigits();
        if (*whole == '0' && _at - whole > 1)
            Fail("a number starts with 0");
        if (Take('.'))
            SkipDigits();
        if (Take('e') || Take('E'))
        {
            if (!Take('+'))
                Take('-');
            SkipDigits();
        }
        text.assign(first, _at);
    }

    void ReadText(std::string& text)
    {
        const char* first = ++_at;
        while (true)
        {
            while (_at != _end && *_at != '"' && *_at != '\\' && (unsigned char)*_at >= ' ')
                ++_at;
            text.append(first, _at);
            if (_at == _end)
                Fail("a text does not end");
            if (Take('"'))
                return;
            if (!Take('\\'))
                Fail("a control character stands in a text");
            ReadEscape(text);
            first = _at;
        }
    }

    void ReadEscape(std::string& text)
    {
        constexpr std::string_view Letters = "\"\\/bfnrt";
        constexpr std::string_view Meanings = "\"\\/\b\f\n\r\t";
        if (Take('u'))
            return AppendLetter(text, ReadCode());
        const size_t index = _at == _end ? Letters.npos : Letters.find(*_at);
        if (index == Letters.npos)
            Fail("an unknown escape in a text");
        text += Meanings[index];
        ++_at;
    }

    uint32_t ReadHex()
    {
        uint32_t code = 0;
        for (int i = 0; i < 4; ++i, ++_at)
        {
            const char digit = _at == _end ? '\0' : *_at;
            const char letter = char(digit | 0x20);
            if (digit >= '0' && digit <= '9')
                code = code * 16 + uint32_t(digit - '0');
            else if (letter >= 'a' && letter <= 'f')
                code = code * 16 + uint32_t(letter - 'a' + 10);
            else
                Fail("an escape needs four digits");
        }
        return code;
    }

    // Two escapes can form one letter (a surrogate pair); a lone half becomes the replacement letter.
    uint32_t ReadCode()
    {
        constexpr uint32_t Replacement = 0xFFFD;
        const uint32_t high = ReadHex();
        if (high < 0xD800 || high > 0xDFFF)
            return high;
        if (high >= 0xDC00 || _end - _at < 6 || _at[0] != '\\' || _at[1] != 'u')
            return Replacement;
        const char* back = _at;
        _at += 2;
        const uint32_t low = ReadHex();
        if (low >= 0xDC00 && low <= 0xDFFF)
            return 0x10000 + ((high - 0xD800) << 10) + (low - 0xDC00);
        _at = back;
        return Replacement;
    }

    const char* _begin;
    const char* _at;
    const char* _end;
    int _valuesLeft;
};

Json Json::Parse(std::string_view text, int maxValues)
{
    return JsonParser(text, maxValues).ReadDocument();
}
