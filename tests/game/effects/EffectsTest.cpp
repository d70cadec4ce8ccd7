#include "game/effects/CollectRatingEffect.h"
#include "game/effects/EffectsFixture.h"
#include "game/effects/FlyBubblesEffect.h"
#include "game/effects/Sparks.h"

namespace
{
class EffectsTest : public EffectsFixture
{
protected:
    UIElementsPool& Pool = Get<UIElementsPool>();
};
}

TEST_F(EffectsTest, ABubbleThatFliesForSomebodyElseIsLeftAlone)
{
    int landed = 0;
    const Callback<> land([&] { ++landed; });
    FlyBubblesEffect first(Pool);
    FlyBubblesEffect second(Pool);
    BubbleView& bubble = first.SpawnBubble(Root(), {0, 300}, land, true);
    Run(2);
    EXPECT_EQ(landed, 1);
    EXPECT_FALSE(bubble.IsInUse());

    EXPECT_EQ(&second.SpawnBubble(Root(), {0, 300}, land, true), &bubble);
    Run(0.2f);
    first.ResetEffect();
    Run(2);
    EXPECT_EQ(landed, 2);

    second.SpawnBubble(Root(), {0, 300}, land, true);
    Run(0.2f);
    second.ResetEffect();
    EXPECT_FALSE(bubble.IsInUse());
    Run(2);
    EXPECT_EQ(landed, 2);
}

TEST_F(EffectsTest, StarsArriveOneAfterAnother)
{
    Node& trophy = Root().AddNode("Trophy", Place::TopLeft({80, 80}, 40, 80));
    auto& effect = Pool.GetFromPool<CollectRatingEffect>(Root());
    std::vector<RatingItemView*> arrived;
    const auto hit = [&](RatingItemView* item)
    {
        EXPECT_FLOAT_EQ(item->GetNode().WorldPosition().X, trophy.WorldPosition().X + 40);
        arrived.push_back(item);
    };
    effect.PlayAnimation(
        {{}, {}, {}}, trophy, 1, hit, {&Pool, [&effect](UIElementsPool& pool) { pool.ReturnToPool(effect); }});
    Run(0.5f + 0.2f + 0.5f + 0.03f);
    EXPECT_EQ(arrived.size(), 1u);
    Run(0.5f);
    EXPECT_EQ(arrived.size(), 3u);
    EXPECT_EQ(Pool.FindInUse().size(), 0u);
}

TEST_F(EffectsTest, SparksComeBackByThemselves)
{
    auto& pool = Get<EffectsPool>();
    const auto& sparks = pool.GetFromPool<ChangePackEffect>({100, 200}, Root());
    Run(1.9f);
    EXPECT_TRUE(sparks.IsInUse());
    Run(0.2f);
    EXPECT_FALSE(sparks.IsInUse());
}
