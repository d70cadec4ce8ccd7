#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"

class CollectionsController;
class DialogsManager;
class RewardTargetController;
class SoundManager;

// Shows the find of an open chest.
class CollectionInfoDisplayer : public Component
{
public:
    // Calls back when the dialog has closed, or at once for a chest without a find.
    void ShowCollectionItemInfo(const RewardTargetController& target, const Callback<>& onClosed);

private:
    Service<DialogsManager> _dialogs;
    Service<const CollectionsController> _collections;
    Service<SoundManager> _sounds;
};
