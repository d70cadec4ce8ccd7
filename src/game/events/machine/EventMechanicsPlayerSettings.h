#pragma once

#include "game/levels/EventMechanicType.h"
#include "kit/player/Saved.h"
#include "kit/texts/languages/LocaleNames.h"

#include <algorithm>

// What is saved about each kind of event and each kind of item on letters.
class EventMechanicsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The last level for which this mechanic was chosen because it was its turn.
    int GetPreviousUsedLevelId(EventMechanicType type) { return InLocale("_PreviousUsedLevel", type); }
    void SetPreviousUsedLevelId(EventMechanicType type, int levelId) { InLocale("_PreviousUsedLevel", type) = levelId; }

    // An empty locale stands for the current language.
    bool IsTutorialShown(EventMechanicType type, const std::string& locale = "")
    {
        return InLocale("_IsTutorialShown", type, locale) > 0;
    }
    void SetTutorialShown(EventMechanicType type, bool value, const std::string& locale = "")
    {
        InLocale("_IsTutorialShown", type, locale) = int(value);
    }

    // Whether the player has seen the result, in any language.
    bool GetFinalDialogShown(EventMechanicType type)
    {
        return std::ranges::any_of(
            LocaleNames, [&](std::string_view locale) { return FinalDialogShown(type, std::string(locale)) > 0; });
    }
    void SetFinalDialogShown(EventMechanicType type, bool isShown)
    {
        if (isShown)
            FinalDialogShown(type) = 1;
        else
            for (const std::string_view locale : LocaleNames)
                FinalDialogShown(type, std::string(locale)).Delete();
    }

    // Whether the player has joined the event.
    bool GetEventAccepted(EventMechanicType type) { return Accepted(type) == 1; }
    void SetEventAccepted(EventMechanicType type, bool value) { Accepted(type) = int(value); }

    // In weeks since the game was installed; -1 before the first start.
    int GetLastStartWeek(EventMachineMechanicType type) { return LastStartWeek(type); }
    void SetLastStartWeek(EventMachineMechanicType type, int value) { LastStartWeek(type) = value; }
    Saved<DateTime> LastStartDate(EventMachineMechanicType type)
    {
        return {this, "_EventMechanic_LastStartDate_" + EnumName(type)};
    }

private:
    Saved<int> InLocale(const std::string& name, EventMechanicType type, const std::string& locale = "")
    {
        return {this, name + "_" + EnumName(type) + "_" + (locale.empty() ? CurrentLocale() : locale)};
    }
    Saved<int> FinalDialogShown(EventMechanicType type, const std::string& locale = "")
    {
        return InLocale("_EventMechanic_IsFinalDialogShown", type, locale);
    }
    Saved<int> Accepted(EventMechanicType type) { return {this, "_IsEventAccepted_" + EnumName(type)}; }
    Saved<int> LastStartWeek(EventMachineMechanicType type)
    {
        return {this, "_EventMechanic_LastStartWeek_" + EnumName(type), -1};
    }
};
