#include "game/tournament/week/TournamentSettingsProvider.h"

#include "base/json/Records.h"
#include "engine/frame/Wait.h"

TournamentSettingsProvider::TournamentSettingsProvider(TournamentServices& services)
    : _services(services),
      _settingsListener(
          services.Database().Listen(services.Paths.GetSettingsNode(), {this, &TournamentSettingsProvider::OnSettings}))
{
}

Task<> TournamentSettingsProvider::AwaitInitialization()
{
    co_await Wait::Until([this] { return Snapshot.has_value(); });
}

void TournamentSettingsProvider::OnSettings(const NodeSnapshot& node)
{
    if (!IsDelivered(node) || !node.Value)
        return;
    const auto before = std::exchange(Snapshot, ReadRecord<TournamentSettingsSnapshot>(*node.Value));
    _services.TestDateOffsetSec = int64_t(Snapshot->Test_DateOffsetHours) * 3600;
    if (!before || before->IsEnabled != Snapshot->IsEnabled)
        OnEnabledChangedEvent(Snapshot->IsEnabled);
    if (!before || before->CurrentWeekId != Snapshot->CurrentWeekId)
        OnCurrenWeekChangedEvent(Snapshot->CurrentWeekId);
}
