#pragma once

#include "base/json/Archive.h"

#include <optional>
#include <string>
#include <vector>

// The content of a level document. The format must not change, because servers send updates in the same format.
template <class T>
struct LevelsDataWrapper
{
    int Version = 0;
    std::vector<T> Data;

    void Fields(Archive& a)
    {
        a("ver", Version);
        if (!a.IsReading())
            return a("data", Data);
        // If a document without this member were read as empty, it would remove all levels or words.
        std::optional<std::vector<T>> data;
        a("data", data);
        if (!data)
            throw FormatError("a document of levels without \"data\"");
        Data = std::move(*data);
    }
};

// A word that scripts may remove from its level, and how difficult it is.
struct ModifiableWords
{
    std::string Word;
    float Difficulty = 0;

    void Fields(Archive& a)
    {
        a("w", Word);
        a("d", Difficulty);
    }
};

// What the selection scripts know about a level. Daily levels have the number 0.
struct CommonMetadata
{
    std::string Id;
    int Number = 0;
    int WordsCount = 0;
    std::string Pattern;
    std::optional<std::vector<int>> WordsToLettersCounts;
    std::optional<std::vector<ModifiableWords>> Modifiable;

    void Fields(Archive& a)
    {
        a("id", Id);
        a("nm", Number);
        a("wc", WordsCount);
        a("pt", Pattern);
        a("wlc", WordsToLettersCounts);
        a("mw", Modifiable);
    }
};

struct CrosswordMetadata
{
    std::string Id;
    int Number = 0;
    int WordsCount = 0;
    std::string Pattern;
    // Width counts the rows and Height the columns.
    int Width = 0;
    int Height = 0;

    void Fields(Archive& a)
    {
        a("id", Id);
        a("nm", Number);
        a("wc", WordsCount);
        a("pt", Pattern);
        a("wt", Width);
        a("ht", Height);
    }
};
