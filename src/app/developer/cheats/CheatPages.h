#pragma once

#include "app/developer/cheats/CheatDialogPage.h"
#include "game/levels/EventMechanicType.h"

#include <map>

// What of the panel belongs to a timed event, and is seen only while that runs.
using ScheduledCheatViews = std::map<EventMechanicType, Ref<Node>>;

// Each stands with its views in a file of the folder "pages".
void AddPlayerCheats(CheatDialogPage& page);
void AddRewardsCheats(CheatDialogPage& page);
void AddAquariumCheats(CheatDialogPage& page);
void AddShopCheats(CheatDialogPage& page);
void AddPlayCheats(CheatDialogPage& page);
ScheduledCheatViews AddEventsCheats(CheatDialogPage& page);
void AddQuestsCheats(CheatDialogPage& page);
void AddTournamentCheats(CheatDialogPage& page);
void AddAdsCheats(CheatDialogPage& page);
void AddReportsCheats(CheatDialogPage& page);
void AddRemindersCheats(CheatDialogPage& page);
void AddSystemCheats(CheatDialogPage& page);
void AddConfigsCheats(CheatDialogPage& page);
void AddAutoPlayCheats(CheatDialogPage& page);
