#pragma once

#include "base/events/Callback.h"
#include "base/tasks/Task.h"
#include "engine/audio/Sound.h"
#include "engine/nodes/Component.h"
#include "engine/pools/PoolableObject.h"
#include "engine/tweens/Sequence.h"
#include "game/aquarium/AquariumId.h"
#include "kit/effects/swarms/CustomCollectEffect.h"
#include "kit/sound/AudioName.h"

class AquariumCompleteController;
class AquariumHeaderController;
class AquariumProgressView;
class AquariumsMetaInfo;
class AquariumView;
class BaseAquariumObjectView;
class DialogsManager;
class InputController;
class LocalizationUtils;
class RewardScreenController;
class SoundManager;
class UIElementsPool;

// Plays what follows a purchase: the item appears, its star flies to the bar, a chest may open, and a new aquarium may
// come out of it. Needs an AquariumProgressController on the same node.
class AquariumProgressAnimator : public Component
{
public:
    AquariumProgressAnimator(
        AquariumHeaderController& header, AquariumProgressView& progressView, AquariumCompleteController& complete);

    // The item is unlocked and saved before this returns.
    void PlayItemUnlockAnimation(AquariumView& view, const BaseAquariumObjectView& item);
    // Opens the chest that is due, if any. The last chest also brings a new aquarium.
    void TryPlayRewards(const AquariumView& view);

private:
    static constexpr int ProgressPerItem = 1;

    Sequence PlayStarCollectAnimation(Vec2 from, int oldProgress, int newProgress);
    CustomCollectView& SetAquariumInRewards(AquariumId id, RewardScreenController& screen);
    Task<> CelebrateAquarium(AquariumId id, PoolRef<CustomCollectView> collectView);
    Callback<> Sound(AudioName name) const;

    Service<const AquariumsMetaInfo> _aquariums;
    Service<UIElementsPool> _pool;
    Service<DialogsManager> _dialogs;
    Service<SoundManager> _sounds;
    Service<InputController> _input;
    Service<const LocalizationUtils> _texts;
    Ref<AquariumHeaderController> _header;
    Ref<AquariumProgressView> _progressView;
    Ref<AquariumCompleteController> _complete;
};
