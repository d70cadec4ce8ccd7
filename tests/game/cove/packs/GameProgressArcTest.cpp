#include "engine/drawing/text/Label.h"
#include "game/cove/MainMenuFixture.h"
#include "game/cove/packs/GameProgressArcView.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
class GameProgressArcTest : public MainMenuFixture
{
protected:
    GameProgressArcView& Arc() { return *Player.Find("PackPath").Find<GameProgressArcView>(); }

    // Drags across the top of the arc.
    void Turn(float from, float to)
    {
        const float top = -960 - 20 + 740;
        Player.Drag({{from, top - 40}, {to, top - 40}});
        Player.Run(0.5);
    }
};
}

TEST_F(GameProgressArcTest, ShowsWhereThePlayerIs)
{
    const struct
    {
        int Level;
        float Angle;
    } cases[] = {{0, 0}, {5, 12}, {10, 24}, {100, 84}, {800, 216}, {999, 216}, {1200, 216}};
    for (const auto& expected : cases)
    {
        Get<PlayerSettings>().TotalLevelId = expected.Level;
        Arc().OnNavBarActivate();
        EXPECT_FLOAT_EQ(Arc().GetPlayerProgressAngle(), expected.Angle) << expected.Level;
        EXPECT_FLOAT_EQ(Arc().AngleOffset(), expected.Angle - 90) << expected.Level;
    }
    const Node& distance = *Player.Find("PackPath").FindNode("Chip");
    EXPECT_TRUE(distance.IsActiveInTree());
    EXPECT_EQ(distance.FindInSubtree<Label>()->Text(), "201.00 km");

    // In another language the player is still at the beginning of the path.
    Get<LocalizationUtils>().SetLocaleName("de");
    Arc().OnNavBarActivate();
    EXPECT_FLOAT_EQ(Arc().AngleOffset(), -90);
    EXPECT_FALSE(distance.IsActiveInTree());
}

TEST_F(GameProgressArcTest, TurnsUnderTheFingerFromTheFirstPackToTheLast)
{
    Get<PlayerSettings>().TotalLevelId = 100;
    Arc().OnNavBarActivate();
    const float start = Arc().AngleOffset();
    Turn(100, -100);
    // Two hundred units on a circle with a radius of about 700.
    EXPECT_NEAR(Arc().AngleOffset() - start, 16, 1.5);
    for (int i = 0; i < 15; ++i)
        Turn(150, -150);
    EXPECT_FLOAT_EQ(Arc().AngleOffset(), 120);
    for (int i = 0; i < 15; ++i)
        Turn(-150, 150);
    EXPECT_FLOAT_EQ(Arc().AngleOffset(), -90);
    // The page itself has not moved.
    EXPECT_NEAR(Bar().Page(NavBarMenuElementType::Main).WorldPosition().X, 0, 1);
}
