#include "engine/drawing/pictures/Image.h"
#include "engine/drawing/text/Label.h"
#include "game/events/marathon/MarathonGameScreenButtonAnimator.h"
#include "kit/effects/CrossFade.h"
#include "kit/effects/EffectsFixture.h"
#include "kit/effects/flying/FlyBubblesEffect.h"
#include "kit/effects/PulseImageEffect.h"
#include "kit/effects/SelfStartingAnimations.h"
#include "kit/effects/Sparks.h"
#include "kit/effects/swarms/CollectItemsEffect.h"
#include "kit/effects/swarms/CollectRatingEffect.h"
#include "kit/effects/swarms/CustomCollectEffect.h"
#include "kit/widgets/pools/PoolableInputHandler.h"
#include "kit/widgets/progress/RadialProgressView.h"
#include "kit/widgets/Shapes.h"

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

// An impatient player opens again what is still fading out.
TEST_F(EffectsTest, WhatFadesOutCanComeBackAtAnyTime)
{
    Node& tip = Root().AddNode("Tip");
    FadeOut(tip);
    Run(0.1f);
    EXPECT_TRUE(tip.IsActive() && !tip.IsTouchable());
    FadeIn(tip);
    Run(0.5f);
    EXPECT_TRUE(tip.IsActive() && tip.IsTouchable());
    EXPECT_FLOAT_EQ(tip.Opacity(), 1);
    FadeOut(tip);
    Run(0.5f);
    EXPECT_FALSE(tip.IsActive());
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

TEST_F(EffectsTest, HelpersShowWhatTheyAre)
{
    Node& bag = Root().AddNode("Bag", Place::Center({80, 80}));
    auto& effect = Pool.GetFromPool<CollectItemsEffect>(Root());
    std::vector<std::string> arrived;
    const CollectItemsEffect::HitCallback hit([&](HintView* item)
                                              { arrived.push_back(item->Find<Image>()->PictureName()); });
    effect.PlayItemCollectAnimation({{}, {}, {}, {}}, {2, 0, 1}, bag, 1, hit, nullptr).Complete();
    std::sort(arrived.begin(), arrived.end());
    EXPECT_EQ(
        arrived, (std::vector<std::string>{
                     "icons/hint-jellyfish", "icons/hint-jellyfish", "icons/hint-seahorse", "icons/hint-seahorse"}));
    Pool.ReturnToPool(effect);
    EXPECT_EQ(Pool.FindInUse().size(), 0u);
}

TEST_F(EffectsTest, CustomThingsFlyOneAfterAnother)
{
    auto& effect = Pool.GetFromPool<CustomCollectEffect>(Root());
    effect.Initialize({.Icon = "icons/star", .Message = "+1"});
    std::string course;
    effect.PlayCollectAnimation(
        {}, {0, 300}, 3, Callback<>([&] { course += "a"; }), Callback<>([&] { course += "h"; }));
    Run(1);
    EXPECT_EQ(course, "aha");
    Run(1.6f);
    EXPECT_EQ(course, "ahahah");
    // The animation is stopped in the middle.
    const Tween flight = effect.PlayCollectAnimation({}, {0, 300}, 3, nullptr, nullptr);
    Run(0.5f);
    flight.Kill();
    Pool.ReturnToPool(effect);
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

    // Looped effects do not come back by themselves.
    auto& glitter = pool.GetFromPool<DailyMechanicButtonEffect>({100, 200}, Root());
    Run(3);
    EXPECT_TRUE(glitter.IsInUse());
    pool.ReturnToPool(glitter);
}

TEST_F(EffectsTest, PulsesFollowEachOtherWhileTheyAreShown)
{
    auto& pulse = PulseImageEffect::AddTo(Root(), Place::Center({100, 100}), "glyphs/disc");
    const auto count = [&]
    {
        const auto& copies = pulse.GetNode().Children();
        return std::count_if(copies.begin(), copies.end(), [](const auto& copy) { return copy->Opacity() > 0; });
    };
    Run(0.2f);
    EXPECT_EQ(count(), 1);
    Run(0.75f);
    EXPECT_EQ(count(), 4);
    pulse.GetNode().SetActive(false);
    EXPECT_EQ(count(), 0);
}

TEST_F(EffectsTest, AScoreThatIsCountedEndsOnItsNumber)
{
    Node& node = Root().AddNode("Score");
    auto& label = node.Add<Label>("");
    auto& score = node.Add<MarathonGameScreenButtonAnimator>();
    score.Setup(7);
    score.AnimateCounter(7, 3);
    Run(1);
    // More points arrive while the number is still counting up.
    score.AnimateCounter(10, 30);
    Run(2);
    EXPECT_EQ(label.Text(), "40");
    EXPECT_EQ(node.Scale().X, 1);
}

TEST_F(EffectsTest, AnInputHandlerReportsItsTaps)
{
    int taps = 0;
    PointerEvent tap;
    for (int use = 0; use < 2; ++use)
    {
        auto& area = Pool.GetFromPool<PoolableInputHandler>(Root());
        EXPECT_EQ(area.GetNode().Size(), Root().Size());
        area.OnItemClick.Add(Callback<>([&] { ++taps; }));
        area.Find<ClickArea>()->OnPointerClick(tap);
        Pool.ReturnToPool(area);
    }
    EXPECT_EQ(taps, 2);
}

TEST_F(EffectsTest, ARingMovesItsPinAndShowsItsValue)
{
    RadialProgressView& ring = AddRing(Root(), Place::Center({200, 200}), RingKind::Small);
    Node& pin = ring.GetNode().AddNode("Pin", Place::Center({20, 20}));
    pin.SetPosition({0, 100});
    Label& text = AddLabel(ring.GetNode(), Place::Fill(), Style::RowLabel, "", Colors::Ink);
    Run(0.1f);
    ring.SetPin(pin);
    ring.SetValueText(text);
    float heard = 0;
    ring.UpdateProgressAnimate(0.25f, 0.2f, [&](float value) { heard = value; });
    Run(0.5f);
    EXPECT_EQ(heard, 0.25f);
    EXPECT_EQ(text.Text(), "25%");
    EXPECT_NEAR(pin.Position().X, 100, 0.1);
    EXPECT_NEAR(pin.Position().Y, 0, 0.1);
}

TEST_F(EffectsTest, ATwitchEndsWhereItBegan)
{
    Node& node = Root().AddNode("Tilted");
    node.SetRotation(20);
    auto& twitch = node.Add<TwitchAnimation>(10.f, 0.1f);
    Run(0.1f);
    twitch.StartAnimation();
    Run(0.05f);
    EXPECT_NE(node.Rotation(), 20);
    Run(2);
    EXPECT_FLOAT_EQ(node.Rotation(), 20);
}
