#pragma once

#include "engine/nodes/Component.h"

class AppAnalytics;
class CollectionsPlayerSettings;
class DialogsManager;
class Image;
class Label;
class SoundManager;
struct CollectionData;

// A find in the list of collections. Once collected, it is in colour and a tap opens its description; until then it is
// grey and locked.
class CollectionContainerItemView : public Component
{
public:
    static CollectionContainerItemView& Build(Node& parent, const Place& place);

    void SetupView(const std::string& itemId, bool isRare);
    void UpdateView(bool isComplete, bool isShowedNotification);

private:
    void OnButtonPressed();
    void PlayScaleAnimation();

    Ref<Image> _tile;
    Ref<Image> _picture;
    Ref<Node> _lock;
    Ref<Node> _newMark;
    Service<DialogsManager> _dialogs;
    Service<SoundManager> _sounds;
    Service<AppAnalytics> _analytics;
    std::string _itemId;
    bool _isRare = false;
    bool _isComplete = false;
};

// A collection with its name and its three finds.
class CollectionContainerView : public Component
{
public:
    static CollectionContainerView& Build(Node& parent);

    void SetupView(const CollectionData& collection, const CollectionsPlayerSettings& settings);

private:
    Ref<Label> _name;
    std::vector<Ref<CollectionContainerItemView>> _items;
};
