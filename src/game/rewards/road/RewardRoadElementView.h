#pragma once

#include "engine/nodes/Component.h"
#include "game/rewards/road/RewardRoadViewConfig.h"
#include "game/rewards/road/RoadRewardType.h"

#include <string>

class Image;
class Label;
struct Place;
struct RoadRewardModel;

// The side of a step on which the road continues.
enum class WaySides
{
    Bottom,
    Left,
    Right,
    Empty,
};

// One step of the road: its reward, what it costs, and whether it is locked, open or done.
class RewardRoadElementView : public Component
{
public:
    static RewardRoadElementView& Build(Node& parent, const Place& place, WaySides side);

    void SetupView(RoadElementState state, const RoadRewardModel& reward, bool isLast);
    void SwitchState(RoadElementState state);
    void SetRewardedVideoAvailable(bool isAvailable);
    void UpdatePrice(const std::string& price);

    // Where the reward starts its flight.
    Node& Icon() const;
    Node& Header() const;
    Node& Lock() const { return *_lockImage; }
    Node& Done() const { return *_doneImage; }

private:
    void AddArrow(WaySides side);

    const RewardRoadViewConfig _config;
    Ref<Image> _backgroundImage;
    Ref<Image> _foregroundImage;
    Ref<Image> _arrow;
    Ref<Image> _headerImage;
    Ref<Image> _videoImage;
    Ref<Label> _headerText;
    Ref<Image> _iconImage;
    Ref<Label> _countText;
    Ref<Node> _doneImage;
    Ref<Node> _lockImage;
    RoadElementState _state = RoadElementState::Closed;
    RoadRewardType _rewardType = RoadRewardType::Free;
};
