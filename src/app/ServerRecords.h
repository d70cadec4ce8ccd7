#pragma once

#include <string>

class Files;
class Preferences;

// The player's game goes with them from server to server, but each server has its own account, team and tournament.
// When the server has changed, their saved values are put aside until the player comes back to it, and the copies of
// what its operator has published are deleted. An empty id stands for the cloud inside the game. Must be called before
// anything reads the saved values.
void UseServerRecords(Preferences& saved, const Files& files, const std::string& serverId);
