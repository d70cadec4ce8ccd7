#include "game/screens/navigation/PageBackground.h"

#include "game/screens/scenery/SceneryPart.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr SceneryPart Aquarium[] = {
    {"scenes/water-bright", {0, 0, 1080, 1920}, {0, 0}, {1, 1}},
    {"scenes/shafts", {0, 0, 1080, 1500}, {0, 0}, {1, 0.8f}, 0.8f},
    {"scenes/tank-hills", {0, 1100, 1080, 330}, {0, 1}, {1, 1}},
    {"scenes/kelp-far", {798.3f, 986, 163.3f, 350}, {1, 1}, {1, 1}},
    {"scenes/kelp-far", {895.3f, 1084, 121.3f, 260}, {1, 1}, {1, 1}},
    {"scenes/kelp-far", {77.7f, 1026, 144.7f, 310}, {0, 1}, {0, 1}},
    {"creatures/fish-clown", {150, 250, 226, 226}, {0.2f, 0.2f}, {0.2f, 0.2f}, 1, true, -4},
    {"creatures/fish-pink", {441, 190, 78, 78}, {0.45f, 0.1f}, {0.45f, 0.1f}, 1, true},
    {"creatures/fish-surgeon", {720, 170, 186, 186}, {0.8f, 0.1f}, {0.8f, 0.1f}},
    {"creatures/fish-sun", {850, 390, 96, 96}, {0.85f, 0.2f}, {0.85f, 0.2f}},
    {"map/bubble-small", {125.9f, 560.9f, 28.2f, 28.2f}, {0.1f, 0.3f}, {0.1f, 0.3f}},
    {"map/bubble-small", {140.6f, 520.6f, 18.8f, 18.8f}, {0.1f, 0.3f}, {0.1f, 0.3f}},
    {"map/bubble-small", {600, 420, 30.6f, 30.6f}, {0.6f, 0.2f}, {0.6f, 0.2f}},
    {"map/bubble-small", {589, 376, 18.8f, 18.8f}, {0.6f, 0.2f}, {0.6f, 0.2f}},
    {"scenes/tank-sand", {0, 1360, 1080, 560}, {0, 1}, {1, 1}},
    {"scenes/rock", {-3.8f, 1356, 307.5f, 164}, {0, 1}, {0, 1}},
    {"scenes/fan-coral", {-7.1f, 1244, 190.2f, 196}, {0, 1}, {0, 1}},
    {"scenes/tubes", {181.7f, 1362, 116.6f, 136}, {0, 1}, {0, 1}},
    {"scenes/kelp", {-42, 1226, 140, 300}, {0, 1}, {0, 1}},
    {"scenes/rock", {770.6f, 1356, 318.8f, 170}, {1, 1}, {1, 1}, 1, true},
    {"scenes/fan-pink", {924.4f, 1298, 159.2f, 164}, {1, 1}, {1, 1}},
    {"scenes/kelp", {983.7f, 1226, 144.7f, 310}, {1, 1}, {1, 1}},
    {"scenes/find-starfish", {826, 1420, 76, 76}, {1, 1}, {1, 1}, 1, false, 14},
    {"items/scallop", {354, 1432, 76, 76}, {0.4f, 1}, {0.4f, 1}, 1, false, -8},
    {"scenes/find-stones", {848, 1579.5f, 84, 53.1f}, {1, 1}, {1, 1}},
};

constexpr SceneryPart Calendar[] = {
    {"scenes/sky-dawn", {0, 0, 1080, 620}, {0, 0}, {1, 0.25f}},
    {"scenes/sun-glow", {120, -190, 840, 840}, {0.5f, 0.15f}, {0.5f, 0.15f}},
    {"scenes/cloud-1", {194, 111.7f, 112, 60.7f}, {0.2f, 0.1f}, {0.2f, 0.1f}, 0.8f},
    {"scenes/cloud-2", {774, 84.8f, 92, 38.3f}, {0.75f, 0.1f}, {0.75f, 0.1f}, 0.7f},
    {"scenes/sailboat", {730, 306, 99.3f, 110}, {0.7f, 0.25f}, {0.7f, 0.25f}},
    {"scenes/sea-dawn", {0, 402, 1080, 1518}, {0, 0.25f}, {1, 1}},
};

constexpr SceneryPart Tournament[] = {
    {"scenes/sky-day", {0, 0, 1080, 760}, {0, 0}, {1, 0.25f}},
    {"scenes/sun-glow", {510, -200, 700, 700}, {0.8f, 0.1f}, {0.8f, 0.1f}},
    {"scenes/cloud-1", {90, 217.5f, 120, 65}, {0.1f, 0.1f}, {0.1f, 0.1f}, 0.8f},
    {"scenes/coast-left", {0, 300, 420, 100}, {0, 0.25f}, {0, 0.25f}},
    {"scenes/coast-right", {690, 284, 390, 116}, {1, 0.25f}, {1, 0.25f}},
    {"scenes/sea-bay", {0, 400, 1080, 1520}, {0, 0.25f}, {1, 1}},
    {"scenes/streaks", {0, 420, 1080, 400}, {0, 0.25f}, {1, 0.25f}},
};

constexpr SceneryPart TournamentBoats[] = {
    {"scenes/sailboat", {196, 382, 99.3f, 110}, {0.2f, 0.25f}, {0.2f, 0.25f}},
    {"scenes/sailboat", {470, 396, 81.3f, 90}, {0.5f, 0.25f}, {0.5f, 0.25f}},
    {"scenes/sailboat", {760, 374, 117.4f, 130}, {0.7f, 0.25f}, {0.7f, 0.25f}},
};

// The surface and what stands on the first slope.
constexpr SceneryPart DiveTop[] = {
    {"scenes/shafts", {0, 0, 1080, 1200}, {0, 0}, {1, 0.6f}, 0.5f},
    {"scenes/kelp-deep", {59.7f, 236, 104.5f, 224}, {0, 0.2f}, {0, 0.2f}},
    {"scenes/fan-coral", {-8.4f, 298, 108.7f, 112}, {0, 0.2f}, {0, 0.2f}},
};

// The slopes that divide the water. Between each slope and the next one lies the entry of DivePlants with the same
// index.
constexpr SceneryPart DiveSlopes[] = {
    {"map/band-1", {0, 366, 1080, 1554}, {0, 0.2f}, {1, 1}},
    {"map/band-2", {0, 742, 1080, 1178}, {0, 0.4f}, {1, 1}},
    {"map/band-1", {0, 1096, 1080, 824}, {0, 0.6f}, {1, 1}},
    {"map/band-2", {0, 1402, 1080, 518}, {0, 0.8f}, {1, 1}},
};
constexpr SceneryPart DivePlants[] = {
    {"scenes/kelp-deep", {885.7f, 610, 88.7f, 190}, {1, 0.4f}, {1, 0.4f}},
    {"scenes/fan-sun", {9.9f, 1010, 124.2f, 128}, {0, 0.6f}, {0, 0.6f}},
    {"scenes/kelp-deep", {922.1f, 1266, 99.9f, 214}, {1, 0.8f}, {1, 0.8f}},
    {"creatures/fish-coral", {160, 1490, 82, 82}, {0.1f, 0.9f}, {0.1f, 0.9f}, 1, true},
};
constexpr SceneryPart DiveFish[] = {
    {"creatures/fish-sun", {886, 236, 88, 88}, {0.8f, 0.15f}, {0.8f, 0.15f}},
    {"creatures/fish-sun", {973, 303, 54, 54}, {0.8f, 0.15f}, {0.8f, 0.15f}},
    {"map/propeller-1", {388.8f, 279, 32.3f, 64.6f}, {0.4f, 0.15f}, {0.4f, 0.15f}},
    {"map/submarine", {385, 218.8f, 190, 158.3f}, {0.4f, 0.15f}, {0.4f, 0.15f}},
    {"creatures/fish-violet", {640, 1560, 78, 78}, {0.6f, 0.9f}, {0.6f, 0.9f}},
};

void AddDiveBackground(Node& background)
{
    AddColorRect(background, Place::Fill(), Colors::DiveWater);
    AddSceneryParts(background, DiveTop);
    for (size_t i = 0; i < std::size(DiveSlopes); ++i)
    {
        AddSceneryPart(background, DiveSlopes[i]).SetColor(Colors::DiveBands[i]);
        AddSceneryPart(background, DivePlants[i]);
    }
    AddSceneryParts(background, DiveFish);
}
}

void AddPageBackground(Node& parent, NavBarMenuElementType page, bool hasList)
{
    Node& background = parent.AddNode("Ground");
    background.SetCachedAsPicture(true);
    // On a wide screen the scenery would reach into the next page.
    background.SetMask(true);
    if (page == NavBarMenuElementType::Aquariums)
        return AddSceneryParts(background, Aquarium);
    if (page == NavBarMenuElementType::Ruvuvovod)
        return AddSceneryParts(background, Calendar);
    if (page == NavBarMenuElementType::Dive)
        return AddDiveBackground(background);
    AddSceneryParts(background, Tournament);
    if (!hasList)
        AddSceneryParts(background, TournamentBoats);
}
