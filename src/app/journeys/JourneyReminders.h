#pragma once

#include "app/journeys/JourneyWorldPart.h"
#include "base/files/TemporaryFolder.h"
#include "services/alarms/Alarms.h"

class JourneyPlayer;

// A desktop that shows notifications only when a script asks for them, and a player who answers whether the game may
// show any.
class JourneyReminders : public JourneyWorldPart, public Object, public IReminderDesktop, public INotificationPermission
{
public:
    void Reset(const Json& options) override;
    void BeforeStart(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;

    const AlarmStore& Store() const override { return *_store; }
    std::optional<bool> HasNotificationService() const override { return _answer != "absent"; }
    Task<bool> Request() override { return Answer(_answer == "given", _answerTime, _isBroken); }

private:
    static Task<bool> Answer(bool isGiven, double seconds, bool isBroken);
    // Makes the game save all reminders that it has planned so far, and returns the store.
    const AlarmStore& FlushStore(JourneyPlayer& player) const;

    // "given", "refused", "hand" for the real form, or "absent" for a desktop without notifications.
    std::string _answer;
    double _answerTime = 0;
    bool _isBroken = false;
    // Only used when the game was started without a JourneyPlayer.
    std::optional<TemporaryFolder> _ownFolder;
    std::optional<AlarmStore> _store;
};
