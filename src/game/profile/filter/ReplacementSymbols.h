#pragma once

#include "base/collections/OrderedMap.h"

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

// Which signs are written for which letters, as "0" for "o"; and all the ways to read a text with them.
class ReplacementSymbols
{
public:
    // A symbol of the set may also stand for itself. No replacement may hold its own symbol beside other letters.
    ReplacementSymbols(
        const OrderedMap<std::string, std::vector<std::string>>& replacements, const std::vector<std::string>& set);

    bool IsInitialized() const { return !_replacementSymbols.empty(); }
    // Only the symbols of the text and what they stand for; the longest wins.
    std::u32string KeepSymbols(std::u32string_view text) const;

    // Begins to read a text; then each call answers another reading, until there is none.
    void Setup(std::u32string_view text) { _stack = {{std::u32string(text), 0}}; }
    std::optional<std::u32string> TryGetRestoredText();

private:
    struct Variant
    {
        std::u32string Text;
        // What stands before is read already.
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
