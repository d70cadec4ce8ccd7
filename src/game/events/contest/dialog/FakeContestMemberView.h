#pragma once

#include "engine/tweens/Tween.h"
#include "game/events/contest/RegattaViewConfig.h"
#include "kit/widgets/Shapes.h"

class Chip;
class FakeContestEventController;

// One lane of the course: portrait, score, name and boat.
class FakeContestMemberView : public Component
{
public:
    static FakeContestMemberView& Build(Node& parent, const Place& place);

    void OnSetup(
        const RegattaMemberConfig& memberConfig, const RegattaAvatarConfig& avatarConfig,
        const FakeContestMemberData& data, bool isFirst);

    // The portrait, including the score and the leader's medal.
    Node& AvatarRectTransform() const { return *_avatar; }
    Node& BoatRectTransform() const { return *_boat; }

private:
    Ref<Image> _frameImage;
    Ref<Node> _avatar;
    Ref<Image> _avatarImage;
    Ref<Label> _nameText;
    Ref<Node> _boat;
    Ref<Image> _boatImage;
    Ref<Chip> _scoreText;
    Ref<Node> _firstPlaceImage;
};

// Sails the boat of a lane to where its member stands in the race.
class FakeContestMemberController : public Component
{
public:
    static FakeContestMemberController& Build(Node& parent, const Place& place);

    void OnSetup(
        const RegattaMemberConfig& memberConfig, const RegattaAvatarConfig& avatarConfig,
        const FakeContestMemberData& data, float progressNormalized, bool isFirst);
    // From 0 to 1. While the race is running, even 1 stops short of the finish line.
    void SetBoatProgress(float progress);
    // Puts the boat at the start, where it waits for SetSail.
    void ReturnToStart();
    void SetSail();

    FakeContestMemberView& View() const { return *Find<FakeContestMemberView>(); }
    void OnDisable() override { ReturnToStart(); }

private:
    Service<const FakeContestEventController> _contest;
    float _boatDistance = 0;
    bool _isSailing = false;
    Tween _movement;
};
