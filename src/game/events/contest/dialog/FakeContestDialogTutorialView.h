#pragma once

#include "base/collections/OrderedMap.h"
#include "engine/tweens/Tween.h"
#include "kit/goods/ContainerItemType.h"

class AppAnalytics;
class FakeContestMemberView;
class InputController;
class SoundManager;
class TutorialMessage;
class UIElementsPool;

// Dims the regatta's dialog except for the player's boat and the winner's prize, and explains both. A tap closes it.
class FakeContestDialogTutorialView : public Component
{
public:
    // Covers everything else on the panel.
    static FakeContestDialogTutorialView& Build(Node& panel, Node& prizeImage);

    // False as soon as it fades out.
    bool IsShown() const { return GetNode().IsActive() && GetNode().IsTouchable(); }
    void OnSetup(const FakeContestMemberView& player, const OrderedMap<ContainerItemType, int>& prize);
    // All parts are back in their places when it has faded out. Complete() does without the fade.
    Tween Close();

private:
    void PutBack();
    void ShowPrize(const OrderedMap<ContainerItemType, int>& prize);
    void PointAt(const Node& avatar);

    Service<UIElementsPool> _pool;
    Service<InputController> _input;
    Service<SoundManager> _sounds;
    Service<AppAnalytics> _analytics;
    Ref<TutorialMessage> _tutorialText;
    Ref<Node> _cursor;
    Ref<Node> _prizeBubble;
    Ref<Node> _prizeImage;
    std::vector<Ref<Node>> _highlighted;
};
