#pragma once

#include <string>
#include <string_view>
#include <vector>

class DialogsManager;
class DialogsPool;

// Adds every dialog of the game.
void AddDialogTemplates(DialogsPool& pool);

// Opens a dialog by the name of its class, for journeys. An unknown name is an error.
void OpenDialog(DialogsManager& dialogs, std::string_view name);
// All names that OpenDialog accepts.
std::vector<std::string> DialogNames();
