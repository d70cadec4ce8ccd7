#include "game/tournament/week/TournamentWeekProvider.h"

#include "base/json/Records.h"
#include "engine/frame/Wait.h"

namespace
{
constexpr double RequestWeekMetaRetryDelayMs = 1000;
}

Task<std::string> TournamentWeekProvider::RequestWeekAsync(std::string localWeekId)
{
    for (;;)
    {
        // Read again for each attempt, because the weeks may change while the server is asked.
        const TournamentSettingsSnapshot& settings = *_settings.Snapshot;
        const bool hasTakenPart = !_services.Saved.UserId.Get().empty();
        const bool isPrevious = hasTakenPart && !localWeekId.empty() && localWeekId == settings.PreviousWeekId;
        LocalWeekId = isPrevious ? localWeekId : settings.CurrentWeekId;
        const NodeSnapshot node = co_await _services.Database().Get(_services.Paths.GetWeekMetaNodePath(LocalWeekId));
        if (node.Error)
            throw CloudError(*node.Error, "the week cannot be read");
        if (node.Value)
        {
            SetMeta(ReadRecord<WeekMetaSnapshot>(*node.Value));
            break;
        }
        co_await Wait::Seconds(RequestWeekMetaRetryDelayMs / 1000);
    }
    if (!Meta.IsFinished)
        _services.Saved.CurrentWeek = LocalWeekId;
    _metaListener = _services.Database().Listen(
        _services.Paths.GetWeekMetaNodePath(LocalWeekId), {this, &TournamentWeekProvider::OnMeta});
    co_return LocalWeekId;
}

// An operator can end a week early, so the timer follows every change of the end.
void TournamentWeekProvider::SetMeta(const WeekMetaSnapshot& meta)
{
    // Keeps the existing timer, because screens are showing it.
    if (WeekEndTimerController)
        WeekEndTimerController->SetWeekEnd(meta.WeekEndTimestamp);
    else
        WeekEndTimerController = std::make_unique<TournamentTimerController>(
            _services, _settings.Snapshot->WeekStartTimeOffsetSec, meta.WeekEndTimestamp,
            _settings.Snapshot->WeekRecountIntervalSec);
    Meta = meta;
}

void TournamentWeekProvider::OnMeta(const NodeSnapshot& node)
{
    if (!IsDelivered(node))
        return;
    // A week that was deleted is over.
    SetMeta(node.Value ? ReadRecord<WeekMetaSnapshot>(*node.Value) : WeekMetaSnapshot{Meta.WeekEndTimestamp, true});
    OnWeekFinishedChangedEvent(Meta.IsFinished);
}

bool TournamentWeekProvider::IsLocalWeekStale() const
{
    const TournamentSettingsSnapshot& settings = *_settings.Snapshot;
    return !LocalWeekId.empty() && LocalWeekId != settings.CurrentWeekId && LocalWeekId != settings.PreviousWeekId;
}

void TournamentWeekProvider::OnPlayerCompleteWeek()
{
    IsPlayerCompleteWeek = true;
    if (LocalWeekId != _settings.Snapshot->CurrentWeekId)
        _switchToNextWeekCallback(_settings.Snapshot->CurrentWeekId);
}
