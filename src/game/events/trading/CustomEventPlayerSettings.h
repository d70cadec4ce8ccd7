#pragma once

#include "game/events/CustomEventType.h"
#include "game/events/trading/CustomEventTradeOffer.h"
#include "kit/player/Saved.h"

// An item on the board.
struct CustomEventCharacterState
{
    // The word's number on the board, and the letter within it.
    struct Cell
    {
        int X = 0;
        int Y = 0;

        bool operator==(const Cell&) const = default;

        void Fields(Archive& a)
        {
            a("x", X);
            a("y", Y);
        }
    };

    Cell BoardIndex;
    CustomEventTier Tier = CustomEventTier::Tier1;

    bool operator==(const CustomEventCharacterState&) const = default;

    void Fields(Archive& a)
    {
        a("BoardIndex", BoardIndex);
        a("Tier", Tier);
    }
};

class CustomEventPlayerSettings : public BasePlayerSettings
{
public:
    using Flag = Saved<bool, SaveFormat::ExactFlag>;
    using BasePlayerSettings::BasePlayerSettings;

    // The season of the event that was last started. None if it cannot be read.
    CustomEventType CurrentCustomEvent() const;
    void SetCurrentCustomEvent(CustomEventType type) { _currentEvent = EnumName(type); }

    // Whether the event is running and items can be collected.
    Flag IsActive{this, "_CustomEvent_IsActive"};
    // Whether the player answered "Not now", at LastStartDialogShowTime.
    Flag IsSuspended{this, "_CustomEvent_IsSuspended"};
    // Whether a level has shown the trade dialog.
    Flag IsInitialized{this, "_CustomEvent_IsInitialized"};
    Flag IsAcceptedInStartScreen{this, "_CustomEvent_IsAcceptedInStartScreen"};
    Flag IsTutorialInTradeDialogShown{this, "_CustomEvent_IsTutorialInTradeDialogShown"};
    Flag IsFinalDialogOnFinalScreenShown{this, "_CustomEvent_IsFinalDialogOnFinalScreenShown"};
    Saved<DateTime> LastStartDialogShowTime{this, "_CustomEvent_LastDialogShowTime"};
    bool IsStartDialogShownToday(DateTime now) const { return LastStartDialogShowTime.Get().Date() == now.Date(); }

    Saved<TierCounts> StoredItems{this, "_CustomEvent_Items"};
    // Items generated since the last one of the fourth tier.
    Saved<int> ElementSpawnCounter{this, "_CustomEvent_ElementSpawnCounter"};
    Saved<std::vector<CustomEventCharacterState>> LevelItemsState{this, PerLocale{"_CustomEvent_LevelItemsState_"}};
    // Deletes the state for all languages.
    void ClearLevelItemsState();

    Saved<std::vector<CustomEventRecipe>> CurrentTrades{this, "_CustomEvent_CurrentTrades"};
    // The number of the next recipe, and how many recipes have already used each tier.
    Saved<int> LastTradeIndex{this, "_CustomEvent_LastTradeIndex"};
    Saved<int> LastTradeTierIndex(CustomEventTier tier)
    {
        return {this, "_CustomEvent_LastTradeTierIndex" + EnumName(tier)};
    }
    void ClearAllTradeIndexes();

    Saved<CustomEventViewConfig> ViewConfig{this, "_CustomEvent_ViewConfig"};

private:
    Saved<std::string> _currentEvent{this, "_CustomEvent_CurrentEvent", "None"};
};
