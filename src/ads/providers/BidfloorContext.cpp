#include "ads/providers/BidfloorContext.h"

#include "ads/kernel/AdWorld.h"
#include "ads/kernel/StateMachine.h"
#include "base/random/Guid.h"

void BidfloorContext::Apply(
    std::string bidfloorId, const BidfloorSnapshot& snapshot, FocusAwareStopwatch& searchStopwatch)
{
    _bidfloorId = std::move(bidfloorId);
    _snapshot = snapshot;
    _searchStopwatch = searchStopwatch;
    _frozenLatency.reset();
}

std::optional<BidfloorInfoPayload> BidfloorContext::BuildInfo(Decimal loadedRevenue) const
{
    if (!_snapshot.IsActive || _bidfloorId.empty())
        return {};
    return BidfloorInfoPayload{
        .BaseRevenue = _snapshot.BaseRevenue,
        .BidfloorId = _bidfloorId,
        .BidfloorLatency = _frozenLatency.value_or(Elapsed()),
        .BidfloorType = _snapshot.Type,
        .CallNumber = _snapshot.CallNumber,
        .IsBidfloorApplied = _snapshot.BaseRevenue > 0 && _snapshot.RequestedRevenue > 0,
        .LoadedRevenue = loadedRevenue,
        .RequestedRevenue = _snapshot.RequestedRevenue,
    };
}

BidfloorContextFiller::BidfloorContextFiller(AdWorld& world, StateMachine& machine)
    : _machine(machine),
      _stopwatch(world.Time, world.LifeCycle)
{
    _machine.Register(*this);
}

void BidfloorContextFiller::AttachSnapshot(const BidfloorSnapshot& snapshot)
{
    _snapshot = snapshot;
    if (!snapshot.IsActive)
    {
        _bidfloorId.clear();
        _stopwatch.Reset();
    }
    else if (_bidfloorId.empty())
    {
        _bidfloorId = NewGuid();
        _stopwatch.Restart();
    }
    Push();
}

void BidfloorContextFiller::StartSearch()
{
    if (_bidfloorId.empty())
        _bidfloorId = NewGuid();
    _snapshot.IsActive = true;
    _stopwatch.Restart();
    Push();
}

void BidfloorContextFiller::Reset()
{
    AttachSnapshot({.Type = _snapshot.Type});
}

void BidfloorContextFiller::FillContext(const ContextContainer& contexts)
{
    if (const auto context = contexts.Get<BidfloorContext>())
        context->Apply(_bidfloorId, _snapshot, _stopwatch);
}

void BidfloorContextFiller::Push()
{
    if (const auto contexts = _machine.Contexts())
        FillContext(*contexts);
}
