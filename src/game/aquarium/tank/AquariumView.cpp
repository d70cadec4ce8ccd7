#include "game/aquarium/tank/AquariumView.h"

#include "base/log/Dbg.h"
#include "base/text/Split.h"
#include "engine/tweens/Tweens.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/tank/AquariumTemplatesConfig.h"
#include "game/aquarium/tank/BaseAquariumFishView.h"

#include <algorithm>

namespace
{
constexpr float AquariumFadeDuration = 0.3f;
constexpr Vec2 AquariumDrawingSize{1080, 1920};

// On a taller screen, things stay on the floor, while garlands stay at the top. On a wider one, a garland goes on to
// both sides.
void AddAquariumThing(Node& parent, const AquariumObjectTemplate& thing)
{
    const Vec2 onFloor{thing.Box.Center().X / AquariumDrawingSize.X, 1};
    const bool isGarland = thing.Size.X >= AquariumDrawingSize.X;
    const Place place =
        isGarland ? Place::OnScreen(thing.Box, {0, 0}, {1, 0}) : Place::OnScreen(thing.Box, onFloor, onFloor);
    Image& image = AddImage(parent, place, thing.Picture);
    image.SetRepeated(isGarland);
    Node& node = image.GetNode();
    node.SetName(thing.ItemId);
    node.Add<StaticAquariumObjectView>(thing.Picture);
}

// The animals' areas grow with the water between the header and the floor.
void AddAquariumAnimal(Node& parent, const AquariumObjectTemplate& animal)
{
    constexpr float waterTop = 440;
    constexpr float waterHeight = 840;
    const Rect& area = animal.Box;
    const auto anchor = [](float x, float y) { return Vec2{x / AquariumDrawingSize.X, (y - waterTop) / waterHeight}; };
    Node& node =
        parent.AddNode(animal.ItemId, Place::OnScreen(area, anchor(area.X, area.Y), anchor(area.Right(), area.Top())));

    Node& body = node.AddNode("Body", {{0, 0}, {0, 0}, {0.5f, 0.5f}, node.Size() * 0.5f, animal.Size});
    // The drawings face left, but the body must face right.
    AddImage(body, Place::Fill(), animal.Picture).GetNode().SetScale({-1, 1});
    node.Add<DefaultAquariumFishView>(animal.Picture, body, animal.Speed);
}
}

AquariumView& AquariumView::Build(Node& parent, AquariumId id)
{
    const AquariumTemplate& drawing = AquariumTemplatesConfig::Get(id);
    Node& root = parent.AddNode(EnumName(id));
    auto& view = root.Add<AquariumView>(id);
    Node& ground = root.AddNode("Ground");
    ground.SetCachedAsPicture(true);
    AddSceneryParts(ground, drawing.Scenery);
    for (const AquariumObjectTemplate& object : drawing.Objects)
    {
        if (object.Speed > 0)
            AddAquariumAnimal(root, object);
        else
            AddAquariumThing(ground, object);
    }
    return view;
}

void AquariumView::OnCreate()
{
    UpdateItemsList();
    const std::vector<std::string> unlocked = _settings->GetAquariumState(Id);
    for (const auto& [name, object] : _items)
    {
        if (const AquariumItemInfo* item = _aquariums->Info(Id).FindItem(name))
            object->InitializeView(*item);
        const bool isUnlocked = std::ranges::count(unlocked, name) > 0;
        isUnlocked ? object->Show(false) : object->Hide(false);
        _unlockedItemsCount += isUnlocked;
    }
}

std::vector<Ref<BaseAquariumObjectView>> AquariumView::GetShopObjectViews() const
{
    std::vector<Ref<BaseAquariumObjectView>> views;
    for (const AquariumItemInfo& item : _settings->GetShopItems(_aquariums->Info(Id)))
        views.push_back(_items.At(item.ItemId));
    return views;
}

int AquariumView::CountAvailableShopItems() const
{
    return _settings->CountAffordableItems(_aquariums->Info(Id));
}

Tween AquariumView::UnlockItem(const AquariumItemInfo& item)
{
    _settings->UnlockItem(Id, item.ItemId);
    ++_unlockedItemsCount;
    return _items.At(item.ItemId)->Show(true);
}

Tween AquariumView::Show(bool isAnimated)
{
    GetNode().SetOpacity(isAnimated ? 0 : 1);
    GetNode().SetActive(true);
    return isAnimated ? Tween::Fade(this, 1, AquariumFadeDuration) : Tween();
}

Tween AquariumView::Hide()
{
    Tweens::Complete(GetNode());
    return Tween::Fade(this, 0, AquariumFadeDuration)
        .OnComplete(this, [](AquariumView& self) { self.GetNode().SetActive(false); });
}

void AquariumView::UpdateItemsList()
{
    _items.Clear();
    for (BaseAquariumObjectView* object : GetNode().FindAllInSubtree<BaseAquariumObjectView>())
        _items.Add(object->GetNode().Name(), object);
}

void AquariumView::ItemsToLog() const
{
    Dbg::Log(Join(_items.Keys(), "\n"));
}

void AquariumView::ItemsToJson() const
{
    for (const std::string& name : _items.Keys())
        Dbg::Log(WriteRecord(AquariumItemInfo{name}) + ",");
}
