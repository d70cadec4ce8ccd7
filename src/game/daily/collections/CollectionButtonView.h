#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class AppAnalytics;
class CollectionsController;
class CollectionsPlayerSettings;
class DialogsManager;
class Label;
class SoundManager;
class UIElementsPool;

// The button below the calendar that counts the finds and opens the list of collections. New finds fly into it.
class CollectionButtonView : public Component, public INavBarSetupListener
{
public:
    static CollectionButtonView& Build(Node& parent, const Place& place);
    void Construct();

    void OnNavBarSetup() override { UpdateCollectionButton(); }
    void UpdateCollectionButton();
    // Leaves this many finds out of the count until they have flown in. The player owns them already.
    void ShowCountWithout(int count);
    // Lets finds fly from a world position into the button. The offset is in world units.
    Sequence CollectItems(
        const std::string& itemId, Vec2 spawnPosition, Vec2 randomOffset, int count, Callback<> onHit = {},
        Callback<> onComplete = {});

private:
    void UpdateItemsNotification();
    void UpdateItemsCount();
    void FadeMark(float opacity);
    void SetItemsCount(int currentCount, int allCount);
    void OnButtonClick();
    void OnItemHit();

    Ref<Node> _target;
    Ref<Node> _newMark;
    Ref<Label> _count;
    Service<CollectionsController> _collections;
    Service<CollectionsPlayerSettings> _settings;
    Service<DialogsManager> _dialogs;
    Service<UIElementsPool> _pool;
    Service<SoundManager> _sounds;
    Service<AppAnalytics> _analytics;
};
