#pragma once

#include "ads/events/BidfloorInfoPayload.h"
#include "ads/kernel/ContextContainer.h"
#include "base/objects/Ref.h"
#include "engine/frame/FocusAwareStopwatch.h"

#include <optional>

class AdWorld;
class StateMachine;

// What a selector has asked of an ad unit.
struct BidfloorSnapshot
{
    bool IsActive = false;
    Decimal BaseRevenue;
    Decimal RequestedRevenue;
    int CallNumber = 0;
    BidfloorType Type = BidfloorType::Single;
};

// The search above a price floor as the reports of one ad tell it.
class BidfloorContext : public BaseStateContext
{
public:
    using BaseStateContext::BaseStateContext;

    void Apply(std::string bidfloorId, const BidfloorSnapshot& snapshot, FocusAwareStopwatch& searchStopwatch);
    // The reported time of the search ends here, until the next Apply.
    void FreezeLatency() { _frozenLatency = Elapsed(); }
    // Nothing outside a search.
    std::optional<BidfloorInfoPayload> BuildInfo(Decimal loadedRevenue) const;

private:
    double Elapsed() const { return _searchStopwatch ? _searchStopwatch->ElapsedSeconds() : 0; }

    std::string _bidfloorId;
    BidfloorSnapshot _snapshot;
    Ref<FocusAwareStopwatch> _searchStopwatch;
    std::optional<double> _frozenLatency;
};

// Keeps the search of one provider over all its ads, and writes each change into the present context.
class BidfloorContextFiller : public IContextFiller
{
public:
    BidfloorContextFiller(AdWorld& world, StateMachine& machine);

    // Empty outside a search.
    const std::string& BidfloorId() const { return _bidfloorId; }
    // An active one begins a search where there is none; any other ends it.
    void AttachSnapshot(const BidfloorSnapshot& snapshot);
    // Counts the time from 0; a running search keeps its id.
    void StartSearch();
    void Reset();
    void FillContext(const ContextContainer& contexts) override;
    void Dispose() { _stopwatch.Dispose(); }

private:
    void Push();

    StateMachine& _machine;
    FocusAwareStopwatch _stopwatch;
    std::string _bidfloorId;
    BidfloorSnapshot _snapshot;
};
