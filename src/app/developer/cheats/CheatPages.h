#pragma once

#include "app/developer/cheats/CheatDialogPage.h"
#include "game/levels/EventMechanicType.h"

#include <map>

// The parts of the panel that are visible only while their timed event is running.
using ScheduledCheatViews = std::map<EventMechanicType, Ref<Node>>;

// Each page is defined, with its views, in a file of its own in the folder "pages".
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
