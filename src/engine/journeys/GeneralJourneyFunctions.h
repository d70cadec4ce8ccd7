#pragma once

#include <filesystem>

class IJourneyWorld;
class JourneyPlayer;
class JourneyFunctions;
class Json;

// Where a journey finds the data of players, and where its pictures go.
struct JourneyFolders
{
    std::filesystem::path Data;
    std::filesystem::path Pictures;
};

// A new player on a new device, with the options of the function "start".
void StartNewPlayer(JourneyPlayer& player, IJourneyWorld& world, const Json& options, const JourneyFolders& folders);

// The functions that every game needs: run, tap, text, kill and the like.
void AddGeneralJourneyFunctions(JourneyFunctions& functions, const JourneyFolders& folders);
