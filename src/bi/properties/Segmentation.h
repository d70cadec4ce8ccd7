#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"
#include "bi/record/IEventReceiveHandler.h"
#include "bi/record/IProperty.h"

#include <map>

class Archive;

// The groups into which a server has sorted the player. The game has no such server yet.
namespace Bi
{
// A segment as a record shows it.
struct SegmentBiModel
{
    std::string RuleName;
    std::string AnalyticsKey;
    bool WasApplied = false;

    Json ToJson() const;
    std::string ToString() const { return ToJson().Write(); }
};

struct SegmentModel
{
    std::string RuleName;
    bool WasApplied = false;
    std::map<std::string, std::string> Meta;

    SegmentBiModel ToBiModel() const;
    // Ignores whether the segments were applied.
    bool operator==(const SegmentModel& other) const { return RuleName == other.RuleName && Meta == other.Meta; }

    void Fields(Archive& a);
};

struct SegmentsFetchResult
{
};

class IBiSegmentationService
{
public:
    virtual ~IBiSegmentationService() = default;

    virtual Task<SegmentsFetchResult> Fetch(bool force, CancelToken token) = 0;
    virtual std::vector<SegmentModel> GetSegments() const = 0;
    // The events after which the segments may have changed.
    virtual std::vector<std::string> GetFetchTriggerEvents() const = 0;
};

// Without a service the list is empty.
class ActiveSegmentsProperty : public BaseProperty<Json>
{
public:
    explicit ActiveSegmentsProperty(const IBiSegmentationService* service) : _service(service) {}

    std::string_view Key() const override { return "active_segments"; }
    Json Value() override;

private:
    const IBiSegmentationService* _service;
    std::vector<SegmentModel> _lastSegments;
    Json _list = Json::Array();
};

// Lets the service fetch again after a purchase, a restored game, or an event that it names itself.
class SegmentationFetchTrigger : public IEventReceiveHandler
{
public:
    explicit SegmentationFetchTrigger(IBiSegmentationService& segmentationService) : _service(segmentationService) {}

    void HandleReceiveEvent(const std::string& eventName, const std::string& eventJson) override;

private:
    IBiSegmentationService& _service;
};
}
