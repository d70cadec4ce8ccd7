#include "app/developer/benchmark/BusyLevel.h"

#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/progress/Counter.h"

#include <cmath>

namespace
{
constexpr int RowCount = 12;
constexpr float SlotSide = 88;
constexpr float SlotStep = 96;
constexpr const char* Letters[] = {"S", "A", "I", "L", "O", "R", "E"};

// Two columns of six words with five letters each.
Vec2 SlotPlace(int index)
{
    const int row = index / 5;
    return {float(row / 6) * 520 + 40 + float(index % 5) * SlotStep, 324 + float(row % 6) * 112};
}

void AddScenery(Node& root)
{
    Node& scenery = root.AddNode("Scenery");
    scenery.SetCachedAsPicture(true);
    AddImage(scenery, Place::Box(0, 0, 1080, 196), "scenes/sky-day");
    AddImage(scenery, Place::Box(590, -60, 380, 380), "scenes/sun-glow");
    AddImage(scenery, Place::Box(0, 124, 352, 72), "scenes/coast-left");
    AddImage(scenery, Place::Box(0, 196, 1080, 948), "scenes/sea-shore");
    AddImage(scenery, Place::Box(0, 704, 1080, 400), "scenes/shallows");
    AddImage(scenery, Place::Box(0, 1064, 1080, 856), "scenes/beach");
    Node& slots = root.AddNode("Slots");
    slots.SetCachedAsPicture(true);
    for (int i = 0; i < RowCount * 5; ++i)
        AddImage(slots, Place::Box(SlotPlace(i).X, SlotPlace(i).Y, SlotSide, SlotSide), "panels/slot-empty");
}

void AddWheel(Node& root)
{
    for (int i = 0; i < 7; ++i)
    {
        const float angle = float(i) * 6.2832f / 7;
        const Vec2 middle{540 + 214 * std::sin(angle), 1480 - 214 * std::cos(angle)};
        Image& pebble = AddImage(root, Place::Box(middle.X - 80, middle.Y - 80, 160, 160), "panels/pebble-idle");
        AddLabel(pebble.GetNode(), Place::Fill(), Style::PebbleLetter(80), Letters[i]);
    }
}

void AddTools(Node& root)
{
    constexpr const char* icons[] = {"icons/bottle", "icons/video", "icons/hint-crab", "icons/hint-seahorse"};
    for (int i = 0; i < 20; ++i)
        AddRoundButton(
            root, Place::Box(i % 2 ? 940.f : 20.f, 1120 + float(i / 2) * 78, 120, 120), icons[size_t(i) % 4]);
    for (int i = 0; i < 30; ++i)
        AddLabel(
            root, Place::Box(180 + float(i % 6) * 120, 40 + float(i / 6) * 48, 116, 44), Style::Chip,
            std::to_string(i * 37));
}
}

BusyLevel& BusyLevel::Build(Node& parent)
{
    Node& root = parent.AddNode("BusyLevel", Place::Center({1080, 1920}));
    auto& level = root.Add<BusyLevel>();
    AddScenery(root);
    AddWheel(root);
    AddTools(root);
    for (int i = 0; i < 40; ++i)
    {
        Image& tile = AddImage(root, Place::Box(496, 1000, SlotSide, SlotSide), "panels/slot-letter");
        AddLabel(tile.GetNode(), Place::Fill(), Style::SlotLetter(SlotSide), Letters[i % 7]);
        level._tiles.push_back(tile.GetNode());
    }
    ParticleStyle sparks;
    sparks.Rate = 200;
    sparks.Life = {0.75f, 0.75f};
    sparks.ShapeSize = {900, 600};
    level._sparks = root.AddNode("Sparks", Place::Center({900, 600}, {0, 300})).Add<ParticleView>(sparks);
    return level;
}

void BusyLevel::OnStart()
{
    _sparks->Play();
    for (size_t i = 0; i < _tiles.size(); ++i)
    {
        const Vec2 place = SlotPlace(int(i));
        const Vec2 target{place.X + SlotSide / 2, -place.Y - SlotSide / 2};
        Sequence flight;
        flight.Append(Tween::Move(_tiles[i], target, 0.35f + 0.01f * float(i)).SetEase(Ease::InQuad));
        flight.Append(Tween::PunchScale(_tiles[i], 0.12f, 0.24f));
        flight.SetLoops(-1, Loop::Yoyo).SetTag(*_tiles[i]);
    }
}

void BusyLevel::StopMovement()
{
    for (const Ref<Node>& tile : _tiles)
        Tweens::Kill(*tile);
    _sparks->Stop();
    _sparks->Clear();
}
