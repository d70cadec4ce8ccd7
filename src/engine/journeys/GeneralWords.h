#pragma once

#include <filesystem>

class IJourneyWorld;
class JourneyWords;

// Where a journey finds the data of players, and where its pictures go.
struct JourneyFolders
{
    std::filesystem::path Data;
    std::filesystem::path Pictures;
};

// The words that every game needs: start, run, tap, text, kill and the like.
void AddGeneralWords(JourneyWords& words, IJourneyWorld& world, const JourneyFolders& folders);
