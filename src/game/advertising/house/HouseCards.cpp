#include "game/advertising/house/HouseCards.h"

#include "base/text/Letters.h"
#include "game/screens/scenery/AmbientMotion.h"
#include "game/screens/scenery/CoveView.h"
#include "game/screens/scenery/SceneryPart.h"

namespace
{
constexpr Vec2 OnTheGround{0.5f, 1};
constexpr Vec2 HighInTheWater{0.5f, 0.4f};
constexpr Vec2 LowInTheWater{0.5f, 0.7f};

constexpr SceneryPart ReefScene[] = {
    {"scenes/water-bright", {0, 0, 1080, 1920}, {0, 0}, {1, 1}},
    {"scenes/shafts", {0, 0, 1080, 1050}, {0, 0}, {1, 0}, 0.8f},
    {"scenes/tank-hills", {0, 1020, 1080, 330}, {0, 1}, {1, 1}},
    {"scenes/kelp-far", {60, 900, 190, 408}, {0.1f, 1}, {0.1f, 1}},
    {"scenes/kelp-far", {830, 860, 210, 450}, {0.9f, 1}, {0.9f, 1}, 1, true},
    {"scenes/columns", {380, 1050, 320, 282}, OnTheGround, OnTheGround},
    {"scenes/tank-sand", {0, 1280, 1080, 640}, {0, 1}, {1, 1}},
    {"scenes/kelp", {-10, 1050, 150, 322}, {0, 1}, {0, 1}},
    {"scenes/kelp", {960, 1090, 132, 284}, {1, 1}, {1, 1}, 1, true},
    {"scenes/fan-coral", {110, 1200, 165, 170}, OnTheGround, OnTheGround},
    {"scenes/tubes", {270, 1262, 96, 112}, OnTheGround, OnTheGround},
    {"scenes/fan-pink", {770, 1206, 158, 163}, OnTheGround, OnTheGround},
    {"scenes/find-starfish", {150, 1790, 68, 68}, OnTheGround, OnTheGround, 1, false, -14},
    {"scenes/find-shell", {850, 1800, 62, 62}, OnTheGround, OnTheGround, 1, false, 12},
};

constexpr SceneryPart ReefFish[] = {
    {"creatures/fish-clown", {130, 500, 320, 320}, HighInTheWater, HighInTheWater},
    {"creatures/fish-angel", {660, 340, 260, 260}, HighInTheWater, HighInTheWater, 1, true},
    {"creatures/fish-surgeon", {590, 740, 250, 250}, LowInTheWater, LowInTheWater, 1, true},
};

constexpr SceneryPart DeepScene[] = {
    {"scenes/water-deep", {0, 0, 1080, 1920}, {0, 0}, {1, 1}},
    {"scenes/shafts", {0, 0, 1080, 1050}, {0, 0}, {1, 0}, 0.22f},
    {"scenes/reef-left", {0, 440, 90, 880}, {0, 1}, {0, 1}, 0.55f},
    {"scenes/reef-right", {990, 420, 90, 880}, {1, 1}, {1, 1}, 0.55f},
    {"scenes/kelp-deep", {-12, 1034, 140, 300}, {0, 1}, {0, 1}},
    {"scenes/kelp-deep", {88, 1134, 94, 200}, {0, 1}, {0, 1}},
    {"scenes/kelp-deep", {950, 1006, 152, 328}, {1, 1}, {1, 1}},
    {"scenes/fan-coral", {860, 1200, 124, 128}, {1, 1}, {1, 1}},
    {"scenes/bed-deep", {0, 1270, 1080, 650}, {0, 1}, {1, 1}},
    {"scenes/fan-coral", {60, 1786, 97, 100}, OnTheGround, OnTheGround},
    {"scenes/tubes", {940, 1818, 58, 68}, OnTheGround, OnTheGround},
    {"map/bubble-small", {200, 520, 40, 40}, HighInTheWater, HighInTheWater},
    {"map/bubble-small", {160, 440, 28, 28}, HighInTheWater, HighInTheWater},
    {"map/bubble-small", {790, 850, 32, 32}, LowInTheWater, LowInTheWater},
};

constexpr SceneryPart DeepSubmarine{"map/submarine", {230, 450, 480, 400}, HighInTheWater, HighInTheWater};
constexpr SceneryPart DeepBottle{"icons/bottle", {610, 920, 240, 240}, LowInTheWater, LowInTheWater, 1, false, 18};

// Draws everything motionless once and keeps it as one picture. Moving things are added in front of it.
AmbientMotion& AddStillScene(Node& parent, std::span<const SceneryPart> parts)
{
    Node& still = parent.AddNode("Still");
    still.SetCachedAsPicture(true);
    still.SetMask(true);
    AddSceneryParts(still, parts);
    return parent.Add<AmbientMotion>();
}
}

void AddHouseScene(Node& parent, const std::string& card)
{
    Node& scene = parent.AddNode(card);
    if (card == "reef")
    {
        AmbientMotion& motion = AddStillScene(scene, ReefScene);
        for (float seconds = 4; const SceneryPart& fish : ReefFish)
            motion.AddSway(AddSceneryPart(scene, fish).GetNode(), {0, 8}, seconds++);
    }
    else if (card == "deep")
    {
        AmbientMotion& motion = AddStillScene(scene, DeepScene);
        motion.AddSway(AddSceneryPart(scene, DeepSubmarine).GetNode(), {0, 10}, 3);
        motion.AddSway(AddSceneryPart(scene, DeepBottle).GetNode(), {0, 8}, 4);
    }
    else
        AddCove(scene, scene);
}

float HouseCaptionBottom(const std::string& card)
{
    return card == "cove" ? 360 : 200;
}

std::string HouseCardPicture(const std::string& card)
{
    return card == "reef" ? "creatures/fish-clown" : card == "deep" ? "icons/bottle" : "items/lighthouse";
}

Phrase HouseCardText(const std::string& card, const std::string& part)
{
    return Phrase::Key("Ads.House." + FirstCharToUpper(card) + "." + part);
}
