#pragma once

#include "base/collections/OrderedMap.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/aquarium/AquariumId.h"

#include <string>
#include <vector>

class AquariumPlayerSettings;
class AquariumsMetaInfo;
class BaseAquariumObjectView;
struct AquariumItemInfo;

// One aquarium on the screen, with what the player has bought for it.
class AquariumView : public Component
{
public:
    static AquariumView& Build(Node& parent, AquariumId id);
    explicit AquariumView(AquariumId id) : Id(id) {}

    const AquariumId Id;

    int TotalItemsCount() const { return int(_items.Count()); }
    int UnlockedItemsCount() const { return _unlockedItemsCount; }
    int LockedItemsCount() const { return TotalItemsCount() - UnlockedItemsCount(); }
    bool IsCompleted() const { return LockedItemsCount() == 0; }

    // What the shop offers, and how many of those the shells can pay for.
    std::vector<Ref<BaseAquariumObjectView>> GetShopObjectViews() const;
    int CountAvailableShopItems() const;
    // Saves the item as unlocked at once, and fades it in.
    Tween UnlockItem(const AquariumItemInfo& item);

    Tween Show(bool isAnimated);
    Tween Hide();

    // Finds the objects on the screen. Whoever draws a new aquarium can then log their names, or their entries for the
    // catalogue.
    void UpdateItemsList();
    void ItemsToLog() const;
    void ItemsToJson() const;

    void OnCreate() override;

private:
    Service<const AquariumsMetaInfo> _aquariums;
    Service<AquariumPlayerSettings> _settings;
    OrderedMap<std::string, Ref<BaseAquariumObjectView>> _items;
    int _unlockedItemsCount = 0;
};
