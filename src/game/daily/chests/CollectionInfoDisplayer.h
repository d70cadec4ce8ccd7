#pragma once

#include "engine/nodes/Component.h"

class CollectionsController;
class DialogsManager;
class RewardTargetController;
class SoundManager;

// Shows the find of an open chest.
class CollectionInfoDisplayer : public Component
{
public:
    void Construct(DialogsManager& dialogs, const CollectionsController& collections, SoundManager& sounds);

    // Calls back when the dialog has closed, or at once for a chest without a find.
    void ShowCollectionItemInfo(const RewardTargetController& target, const Callback<>& onClosed);

private:
    DialogsManager* _dialogs = nullptr;
    const CollectionsController* _collections = nullptr;
    SoundManager* _sounds = nullptr;
};
