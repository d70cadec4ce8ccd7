#pragma once

#include "base/objects/Ref.h"
#include "engine/tweens/Sequence.h"
#include "game/rewards/chests/RewardEntries.h"
#include "game/rewards/screen/content/ChestContentViews.h"

class CustomCollectView;
class Node;

// A chest of the aquarium. The last one of an aquarium also holds the next aquarium.
class AquariumRewardContentScreenView : public ChestFullSpriteContentScreenView
{
public:
    static AquariumRewardContentScreenView& Build(Node& parent)
    {
        return BuildAs<AquariumRewardContentScreenView>(parent);
    }

    // This picture jumps out of the chest after the goods. When the screen closes, it returns to its original parent
    // without moving on the screen.
    void SetCustomViewItem(CustomCollectView& view);

    Sequence PlayCollectHintsAnimation(const RewardEntries& reward) override;
    void OnReset() override;

private:
    void ShowCustomItem();

    Ref<Node> _collectView;
};
