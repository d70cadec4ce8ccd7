#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The names and numbers of one enumeration, read from its declaration.
class EnumNames
{
public:
    // "None, Coins = 5, Hint"; a value may be a number or an earlier name.
    EnumNames(std::string_view type, std::string_view declaration);

    // The name, or the number as text when it has no name.
    std::string Name(int value) const;

    // By exact name or by number.
    std::optional<int> Find(std::string_view text) const;

    bool Contains(int value) const;

    // In numeric order, each once.
    const std::vector<int>& Values() const { return _values; }
    const std::string& Type() const { return _type; }
    // For errors about a wrong name: "GiftType (Bottle, Chest, Shell)".
    std::string TypeAndNames() const;

private:
    struct Entry
    {
        std::string Name;
        int Value;
    };

    std::string _type;
    std::vector<Entry> _entries;
    std::vector<int> _values;
};
