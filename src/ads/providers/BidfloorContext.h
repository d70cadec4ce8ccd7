#pragma once

#include "ads/events/BidfloorInfoPayload.h"
#include "ads/kernel/ContextContainer.h"
#include "base/objects/Ref.h"
#include "engine/frame/FocusAwareStopwatch.h"

#include <optional>

class AdWorld;
class StateMachine;

// What a selector has requested from an ad unit.
struct BidfloorSnapshot
{
    bool IsActive = false;
    Decimal BaseRevenue;
    Decimal RequestedRevenue;
    int CallNumber = 0;
    BidfloorType Type = BidfloorType::Single;
};

// The search with a price floor, as it appears in the reports about one ad.
class BidfloorContext : public BaseStateContext
{
public:
    using BaseStateContext::BaseStateContext;

    void Apply(std::string bidfloorId, const BidfloorSnapshot& snapshot, FocusAwareStopwatch& searchStopwatch);
    // Stops the reported duration of the search, until the next Apply.
    void FreezeLatency() { _frozenLatency = Elapsed(); }
    // Returns nothing if no search is active.
    std::optional<BidfloorInfoPayload> BuildInfo(Decimal loadedRevenue) const;

private:
    double Elapsed() const { return _searchStopwatch ? _searchStopwatch->ElapsedSeconds() : 0; }

    std::string _bidfloorId;
    BidfloorSnapshot _snapshot;
    Ref<FocusAwareStopwatch> _searchStopwatch;
    std::optional<double> _frozenLatency;
};

// Keeps the state of one provider's search across all its ads, and writes each change into the current contexts.
class BidfloorContextFiller : public IContextFiller
{
public:
    BidfloorContextFiller(AdWorld& world, StateMachine& machine);

    // Empty if no search is active.
    const std::string& BidfloorId() const { return _bidfloorId; }
    // An active snapshot starts a search if none is running; an inactive one ends it.
    void AttachSnapshot(const BidfloorSnapshot& snapshot);
    // Restarts the stopwatch. A search that is already running keeps its id.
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
