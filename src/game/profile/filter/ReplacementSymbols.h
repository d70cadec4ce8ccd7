#pragma once

#include "base/collections/OrderedMap.h"

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

// Knows which symbols are written instead of letters, such as "0" for "o", and lists all possible readings of a text.
class ReplacementSymbols
{
public:
    // A symbol in the set may also stand for itself. A replacement must not contain its own symbol beside other
    // letters, or the readings may never end.
    ReplacementSymbols(
        const OrderedMap<std::string, std::vector<std::string>>& replacements, const std::vector<std::string>& set);

    bool IsInitialized() const { return !_replacementSymbols.empty(); }
    // Drops everything from the text that is neither a symbol nor a replacement. The longest match wins.
    std::u32string KeepSymbols(std::u32string_view text) const;

    // Starts reading a text. Each call of TryGetRestoredText then returns another reading, until none is left.
    void Setup(std::u32string_view text) { _stack = {{std::u32string(text), 0}}; }
    std::optional<std::u32string> TryGetRestoredText();

private:
    struct Variant
    {
        std::u32string Text;
        // Everything before this position has been read.
        size_t Start = 0;
    };

    bool FindVariants(const Variant& variant);
    bool TryAddVariantsInStack(std::u32string_view symbol, size_t position, const std::u32string& text);
    void AddToStack(std::u32string_view symbol, size_t position, std::u32string text, std::u32string_view replacement);

    std::map<std::u32string, std::vector<std::u32string>, std::less<>> _replacementSymbols;
    std::set<std::u32string, std::less<>> _replacementSymbolsSet;
    // Symbols and replacements.
    std::set<std::u32string, std::less<>> _known;
    size_t _longest = 0;
    std::vector<Variant> _stack;
};
