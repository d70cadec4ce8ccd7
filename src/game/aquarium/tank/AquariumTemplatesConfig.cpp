#include "game/aquarium/tank/AquariumTemplatesConfig.h"

#include "base/enums/Enum.h"
#include "base/errors/Errors.h"

#include <algorithm>

namespace
{
// The point (x, bottom) is the middle of the thing's lower edge.
constexpr AquariumObjectTemplate Thing(const char* id, const char* picture, Vec2 size, float x, float bottom)
{
    return {id, picture, size, {x - size.X / 2, bottom - size.Y, size.X, size.Y}};
}

// The animal starts in the middle of its area.
constexpr AquariumObjectTemplate Animal(const char* id, const char* picture, Vec2 size, Rect area, float speed)
{
    return {id, picture, size, area, speed};
}

constexpr SceneryPart Water(const char* picture)
{
    return {picture, {0, 0, 1080, 1920}, {0, 0}, {1, 1}};
}

constexpr SceneryPart Light(float opacity)
{
    return {"scenes/shafts", {0, 0, 1080, 1500}, {0, 0}, {1, 0.8f}, opacity};
}

// Spans the whole width and keeps its distance from the lower edge of the screen. What would look flattened on a wide
// screen is repeated there.
constexpr SceneryPart FullWidth(const char* picture, float top, float height, bool isRepeated = false)
{
    return {picture, {0, top, 1080, height}, {0, 1}, {1, 1}, 1, false, 0, isRepeated};
}

constexpr SceneryPart OnFloor(const char* picture, Rect box, bool isMirrored = false, float opacity = 1)
{
    const Vec2 anchor{std::clamp((box.X + box.Width / 2) / 1080, 0.f, 1.f), 1};
    return {picture, box, anchor, anchor, opacity, isMirrored};
}

constexpr SceneryPart ColumnsScenery[] = {
    Water("scenes/water-bright"),
    Light(0.8f),
    FullWidth("scenes/tank-hills", 1100, 330),
    OnFloor("scenes/kelp-far", {798, 986, 163, 350}),
    OnFloor("scenes/kelp-far", {895, 1084, 121, 260}),
    OnFloor("scenes/kelp-far", {78, 1026, 145, 310}),
    FullWidth("scenes/tank-sand", 1360, 560),
    OnFloor("scenes/rock", {-24, 1356, 307, 164}),
    OnFloor("scenes/rock", {800, 1356, 319, 170}, true),
    OnFloor("scenes/kelp", {-42, 1226, 140, 300}),
    OnFloor("scenes/find-starfish", {856, 1424, 76, 76}),
    OnFloor("items/scallop", {404, 1448, 72, 72}),
    OnFloor("scenes/find-stones", {800, 1660, 84, 53}),
};

constexpr AquariumObjectTemplate ColumnsObjects[] = {
    Thing("temple", "aquarium/temple", {422, 422}, 560, 1424),
    Thing("arch", "aquarium/arch", {256, 288}, 912, 1400),
    Thing("columns", "scenes/columns", {290, 256}, 236, 1394),
    Thing("coral_fan", "scenes/fan-coral", {190, 196}, 96, 1500),
    Thing("kelp", "scenes/leaves", {220, 220}, 1000, 1540),
    Thing("amphorae", "aquarium/amphorae", {224, 176}, 170, 1670),
    Thing("helmet", "aquarium/helmet", {150, 150}, 726, 1514),
    Animal("dolphin", "aquarium/dolphin", {320, 192}, {240, 440, 840, 250}, 90),
    Animal("fish_sun", "creatures/fish-sun", {96, 96}, {0, 470, 480, 240}, 80),
    Animal("fish_angel", "creatures/fish-angel", {176, 176}, {620, 640, 460, 280}, 50),
    Animal("fish_clown", "creatures/fish-clown", {210, 210}, {0, 620, 700, 320}, 65),
    Animal("fish_lagoon", "creatures/fish-coral", {96, 96}, {300, 780, 600, 260}, 85),
    Animal("turtle", "aquarium/turtle", {240, 165}, {0, 880, 520, 260}, 40),
    Animal("fish_surgeon", "creatures/fish-surgeon", {176, 176}, {560, 870, 520, 260}, 60),
};

constexpr SceneryPart GardenScenery[] = {
    Water("aquarium/water-garden"),
    Light(0.9f),
    FullWidth("aquarium/far-garden", 1020, 420, true),
    FullWidth("aquarium/floor-garden", 1360, 560),
    OnFloor("scenes/boulders", {720, 1230, 280, 280}),
    OnFloor("scenes/boulder", {30, 1290, 220, 220}),
    OnFloor("scenes/blades", {-50, 1370, 190, 190}),
    OnFloor("scenes/ribbons", {950, 1290, 220, 220}),
    OnFloor("scenes/find-shell", {232, 1640, 72, 72}),
    OnFloor("scenes/find-starfish", {560, 1450, 68, 68}),
};

constexpr AquariumObjectTemplate GardenObjects[] = {
    Thing("sea_fan", "aquarium/sea-fan", {384, 403}, 530, 1424),
    Thing("table_coral", "aquarium/table-coral", {282, 264}, 860, 1350),
    Thing("pipes", "scenes/pipes", {220, 220}, 130, 1376),
    Thing("fingers", "scenes/fingers", {190, 190}, 700, 1500),
    Thing("anemone", "aquarium/anemone", {246, 211}, 320, 1506),
    Thing("brain_coral", "aquarium/brain-coral", {208, 144}, 124, 1680),
    Thing("clam", "aquarium/clam", {208, 192}, 930, 1690),
    Animal("ray", "aquarium/ray", {288, 192}, {0, 440, 760, 260}, 55),
    Animal("fish_pink", "creatures/fish-pink", {90, 90}, {600, 460, 480, 240}, 85),
    Animal("fish_veil", "creatures/fish-veil", {180, 180}, {520, 620, 560, 280}, 45),
    Animal("butterfly", "aquarium/butterfly", {192, 160}, {160, 680, 640, 260}, 60),
    Animal("fish_violet", "creatures/fish-violet", {96, 96}, {0, 680, 360, 260}, 75),
    Animal("fish_box", "creatures/fish-box", {140, 140}, {560, 860, 460, 240}, 50),
    Animal("fish_clown", "creatures/fish-clown", {160, 160}, {0, 900, 520, 280}, 70),
};

constexpr SceneryPart BayScenery[] = {
    Water("aquarium/water-bay"),
    Light(0.5f),
    FullWidth("aquarium/far-bay", 720, 720),
    OnFloor("scenes/kelp-deep", {150, 1080, 150, 320}),
    OnFloor("scenes/kelp-deep", {860, 1110, 135, 290}, true),
    FullWidth("aquarium/floor-bay", 1360, 560),
    OnFloor("scenes/rock-deep", {-70, 1330, 300, 160}),
    OnFloor("scenes/rock", {860, 1360, 260, 139}, true),
    OnFloor("scenes/kelp", {-30, 1200, 140, 300}),
    OnFloor("scenes/blades", {980, 1390, 160, 160}),
    OnFloor("icons/bottle", {240, 1636, 76, 76}),
    OnFloor("scenes/find-stones", {500, 1470, 76, 48}),
};

constexpr AquariumObjectTemplate BayObjects[] = {
    Thing("wreck", "aquarium/wreck", {576, 518}, 560, 1440),
    Thing("anchor", "aquarium/anchor", {224, 288}, 176, 1484),
    Thing("barrels", "aquarium/barrels", {192, 160}, 900, 1490),
    Thing("compass", "items/compass", {104, 104}, 388, 1516),
    Thing("gold", "items/coins-4", {130, 130}, 700, 1530),
    Thing("cannon", "aquarium/cannon", {224, 160}, 930, 1690),
    Thing("treasure", "scenes/wreck-chest", {200, 200}, 130, 1700),
    Animal("swordfish", "aquarium/swordfish", {352, 160}, {0, 440, 800, 220}, 90),
    Animal("shark", "creatures/fish-shark", {260, 260}, {480, 500, 600, 340}, 70),
    Animal("fish_coral", "creatures/fish-coral", {90, 90}, {0, 620, 400, 220}, 80),
    Animal("pirate_fish", "aquarium/pirate-fish", {208, 176}, {140, 680, 620, 260}, 55),
    Animal("fish_runner", "creatures/fish-runner", {170, 170}, {600, 780, 480, 260}, 85),
    Animal("octopus", "creatures/octopus", {190, 190}, {0, 880, 380, 300}, 40),
    Animal("fish_sun", "creatures/fish-sun", {90, 90}, {760, 1020, 320, 220}, 65),
};

constexpr SceneryPart ParadeScenery[] = {
    Water("aquarium/water-parade"),
    Light(0.6f),
    FullWidth("aquarium/far-parade", 920, 520, true),
    FullWidth("aquarium/floor-parade", 1360, 560),
    OnFloor("scenes/fan-pink", {-30, 1290, 160, 165}),
    OnFloor("scenes/fan-sun", {950, 1290, 160, 165}),
    OnFloor("scenes/find-shell", {236, 1644, 68, 68}),
    OnFloor("scenes/find-starfish", {780, 1650, 68, 68}),
};

constexpr AquariumObjectTemplate ParadeObjects[] = {
    Thing("bunting", "aquarium/bunting", {1088, 256}, 540, 660),
    Thing("tent", "aquarium/tent", {458, 440}, 540, 1450),
    Thing("balloons", "aquarium/balloons", {194, 352}, 176, 1470),
    Thing("hoop", "aquarium/hoop", {192, 304}, 890, 1480),
    Thing("tubes", "scenes/tubes", {117, 136}, 310, 1516),
    Thing("drum", "aquarium/drum", {176, 208}, 124, 1700),
    Thing("oyster", "items/oyster", {160, 160}, 944, 1690),
    Animal("jelly", "creatures/jelly", {100, 164}, {0, 560, 300, 280}, 40),
    Animal("fish_veil", "creatures/fish-veil", {150, 150}, {720, 560, 360, 240}, 60),
    Animal("jelly_king", "aquarium/jelly-king", {200, 300}, {280, 600, 520, 400}, 40),
    Animal("jelly_jester", "aquarium/jelly-jester", {144, 216}, {80, 700, 440, 340}, 50),
    Animal("jelly_master", "aquarium/jelly-master", {152, 228}, {600, 740, 400, 340}, 45),
    Animal("fish_sun", "creatures/fish-sun", {90, 90}, {0, 940, 360, 200}, 80),
    Animal("jelly_dancer", "aquarium/jelly-dancer", {128, 192}, {840, 860, 240, 320}, 42),
};

constexpr SceneryPart DeepScenery[] = {
    Water("aquarium/water-deep"),
    Light(0.22f),
    FullWidth("aquarium/far-deep", 920, 520, true),
    FullWidth("aquarium/floor-deep", 1360, 560),
    OnFloor("scenes/rock-deep", {-60, 1340, 280, 149}),
    OnFloor("scenes/kelp", {-20, 1180, 140, 300}, false, 0.8f),
    OnFloor("scenes/kelp", {975, 1190, 135, 290}, true, 0.8f),
    OnFloor("glyphs/glow", {690, 1390, 160, 160}, false, 0.6f),
    OnFloor("icons/pearl", {744, 1444, 52, 52}),
    OnFloor("scenes/fan-violet", {230, 1620, 88, 91}),
};

constexpr AquariumObjectTemplate DeepObjects[] = {
    Thing("lanterns", "aquarium/lantern-string", {1088, 320}, 540, 720),
    Thing("clock_tower", "aquarium/clock-tower", {282, 563}, 620, 1450),
    Thing("street_lamp", "aquarium/street-lamp", {192, 416}, 220, 1470),
    Thing("crystals", "aquarium/crystals", {229, 229}, 900, 1490),
    Thing("nautilus", "items/nautilus", {120, 120}, 400, 1506),
    Thing("glow_caps", "aquarium/glow-caps", {224, 208}, 124, 1700),
    Thing("diving_helmet", "aquarium/diving-helmet", {180, 180}, 936, 1700),
    Animal("whale", "aquarium/whale", {422, 229}, {120, 590, 960, 280}, 40),
    Animal("jelly_glow", "aquarium/jelly-glow", {144, 216}, {0, 600, 300, 340}, 40),
    Animal("fish_lagoon", "creatures/fish-lagoon", {90, 90}, {780, 580, 300, 220}, 80),
    Animal("squid", "aquarium/squid", {260, 130}, {660, 820, 420, 220}, 70),
    Animal("glow_fish", "aquarium/glow-fish", {170, 113}, {80, 860, 520, 200}, 85),
    Animal("fish_lantern", "creatures/fish-lantern", {180, 180}, {700, 1000, 380, 260}, 50),
    Animal("fish_violet", "creatures/fish-violet", {90, 90}, {260, 1080, 300, 200}, 65),
};

constexpr AquariumTemplate AquariumTemplates[] = {
    {AquariumId::Italy, "aquarium/bowl-columns", ColumnsScenery, ColumnsObjects},
    {AquariumId::France, "aquarium/bowl-garden", GardenScenery, GardenObjects},
    {AquariumId::PirateBay, "aquarium/bowl-bay", BayScenery, BayObjects},
    {AquariumId::Circus, "aquarium/bowl-parade", ParadeScenery, ParadeObjects},
    {AquariumId::London, "aquarium/bowl-deep", DeepScenery, DeepObjects},
};
}

const AquariumTemplate& AquariumTemplatesConfig::Get(AquariumId id)
{
    for (const AquariumTemplate& aquarium : AquariumTemplates)
        if (aquarium.Id == id)
            return aquarium;
    throw MissingKey("there is no drawing of the aquarium " + EnumName(id));
}
