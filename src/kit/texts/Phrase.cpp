#include "kit/texts/Phrase.h"

#include "base/text/Numbers.h"
#include "kit/texts/LocalizationController.h"

#include <algorithm>
#include <cctype>

bool Phrase::LooksLikeKey(std::string_view text)
{
    const size_t dot = text.find('.');
    return dot != std::string_view::npos && dot + 1 < text.size() && std::isalpha(uint8_t(text.front())) &&
           std::all_of(
               text.begin(), text.end(), [](char c) { return c == '.' || c == '_' || std::isalnum(uint8_t(c)); });
}

Phrase Phrase::Number(int64_t value)
{
    Phrase phrase(std::to_string(value));
    phrase._number = value;
    return phrase;
}

std::string Phrase::Translate(const LocalizationController& texts) const
{
    if (_number)
        return GroupedText(*_number, texts.Get("Number.GroupSign"));
    if (!_isKey)
        return _text;
    return texts.GetFormatted(_text, std::vector<FormatArgument>(_arguments.begin(), _arguments.end()));
}
