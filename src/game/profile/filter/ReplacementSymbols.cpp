#include "game/profile/filter/ReplacementSymbols.h"

#include "base/text/Letters.h"

#include <algorithm>

ReplacementSymbols::ReplacementSymbols(
    const OrderedMap<std::string, std::vector<std::string>>& replacements, const std::vector<std::string>& set)
{
    for (const auto& [symbol, meanings] : replacements)
    {
        _known.insert(ToLetters(symbol));
        auto& list = _replacementSymbols[ToLetters(symbol)];
        for (const std::string& meaning : meanings)
            _known.insert(list.emplace_back(ToLetters(meaning)));
    }
    for (const std::string& symbol : set)
        _replacementSymbolsSet.insert(ToLetters(symbol));
    for (const std::u32string& symbol : _known)
        _longest = std::max(_longest, symbol.size());
}

std::u32string ReplacementSymbols::KeepSymbols(std::u32string_view text) const
{
    std::u32string kept;
    while (!text.empty())
    {
        size_t length = std::min(_longest, text.size());
        while (length > 0 && !_known.contains(text.substr(0, length)))
            --length;
        kept += text.substr(0, length);
        text.remove_prefix(std::max<size_t>(length, 1));
    }
    return kept;
}

std::optional<std::u32string> ReplacementSymbols::TryGetRestoredText()
{
    while (!_stack.empty())
    {
        Variant variant = std::move(_stack.back());
        _stack.pop_back();
        if (!FindVariants(variant))
            return std::move(variant.Text);
    }
    return std::nullopt;
}

// Pushes a variant for each reading of the next symbol; false if the text has no symbol left.
bool ReplacementSymbols::FindVariants(const Variant& variant)
{
    const std::u32string_view text = variant.Text;
    bool isFound = false;
    for (size_t position = variant.Start; position < text.size() && !isFound; ++position)
        for (size_t length = 1; length <= std::min(_longest, text.size() - position); ++length)
            isFound |= TryAddVariantsInStack(text.substr(position, length), position, variant.Text);
    return isFound;
}

bool ReplacementSymbols::TryAddVariantsInStack(std::u32string_view symbol, size_t position, const std::u32string& text)
{
    const auto entry = _replacementSymbols.find(symbol);
    if (entry == _replacementSymbols.end())
        return false;
    if (_replacementSymbolsSet.contains(symbol))
        AddToStack(symbol, position, text, symbol);
    for (const std::u32string& replacement : entry->second)
        AddToStack(symbol, position, text, replacement);
    return true;
}

// Replaces the symbol everywhere, because it has the same meaning throughout a text.
void ReplacementSymbols::AddToStack(
    std::u32string_view symbol, size_t position, std::u32string text, std::u32string_view replacement)
{
    if (symbol != replacement)
        for (size_t at = 0; (at = text.find(symbol, at)) != text.npos; at += replacement.size())
            text.replace(at, symbol.size(), replacement);
    const size_t end = position + replacement.size() + 1;
    _stack.push_back({std::move(text), end - std::min(end, symbol.size())});
}
