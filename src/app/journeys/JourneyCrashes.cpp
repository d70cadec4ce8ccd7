#include "app/journeys/JourneyCrashes.h"

#include "base/dates/Timestamps.h"
#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "services/crashes/CrashRecordFile.h"
#include "services/device/Device.h"

void JourneyCrashes::BeforeStart(App& app)
{
    _app = app;
    const auto* player = app.Services().TryGet<JourneyPlayer>();
    _handler.emplace(
        player ? player->DataFolder() : _ownFolder.emplace().Path(), *this, app.Services().Get<Device>().ApiLevel);
    _offered = _handler->GetLastCrashes().LastCrashes;
    app.Services().BindInstance(*_handler);
    app.Services().BindInstance<JourneyCrashes, INativeCrashHandlers>(*this);
}

void JourneyCrashes::AddJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add(
        "crash",
        [this](JourneyPlayer& player)
        {
            ForceCrash();
            player.Kill();
        });
    // Returns the crash records that the game found at this start, even if it has reported them since.
    functions.Add(
        "crashes",
        [this]
        {
            Json list = Json::Array();
            for (const CrashReadResult& crash : _offered)
            {
                Json entry = Json::Object();
                entry.Set("type", crash.Type);
                entry.Set("source", crash.Source);
                entry.Set("message", crash.Message);
                list.Add(entry);
            }
            return list;
        });
}

void JourneyCrashes::ForceCrash()
{
    Json record = NewCrashRecord("crash", "signal_handler", "SIGSEGV", Now());
    record.Set("signal", "SIGSEGV");
    AppendCrashRecord(_crashesFile, record);
}

void JourneyCrashes::ForceAnr(int durationMs)
{
    Json record = NewCrashRecord("anr", CrashReadResult::AnrWatchdogSourceKey, "The game stopped answering", Now());
    record.Set("duration", durationMs);
    AppendCrashRecord(_hangsFile, record);
}

void JourneyCrashes::ForceSignaledKill(int)
{
    AppendCrashRecord(
        _exitsFile, NewCrashRecord("exit", "exit_info", "The game was killed, or the machine stopped", Now()));
}

int64_t JourneyCrashes::Now() const
{
    if (!_app)
        throw InvalidState("the game does not run; use start or restart");
    return ToUnixMilliseconds(DateTime::FromTicks(_app->Services().Get<Clocks>().UtcTicks()));
}
