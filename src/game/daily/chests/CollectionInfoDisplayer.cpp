#include "game/daily/chests/CollectionInfoDisplayer.h"

#include "game/daily/chests/RewardTargetController.h"
#include "game/daily/collections/CollectionItemInfoDialogController.h"
#include "game/daily/collections/CollectionsController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/AudioName.h"
#include "kit/sound/SoundManager.h"

void CollectionInfoDisplayer::ShowCollectionItemInfo(const RewardTargetController& target, const Callback<>& onClosed)
{
    const std::string itemId = target.CollectionItemId();
    if (itemId.empty())
        return onClosed();
    const CollectionItemData* item = _collections->GetCollectionItemData(itemId);
    auto& dialog = _dialogs->ShowDialog<CollectionItemInfoDialogController>();
    dialog.SetupView(itemId, item && item->IsRare);
    dialog.OnClosed.Add(onClosed);
    _sounds->PlaySound(AudioName::ButtonAquarium);
}
