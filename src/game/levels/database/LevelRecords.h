#pragma once

#include "base/json/Archive.h"

#include <optional>
#include <string>
#include <vector>

// What the level documents hold. Their form is fixed: updates come from servers in the same form.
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
        // Read as empty, a document without it would take all levels or words away.
        std::optional<std::vector<T>> data;
        a("data", data);
        if (!data)
            throw FormatError("a document of levels without \"data\"");
        Data = std::move(*data);
    }
};

// A word that scripts may take out, and how hard it is.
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

// A level as the scripts that choose one see it. Daily levels have the number 0.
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
