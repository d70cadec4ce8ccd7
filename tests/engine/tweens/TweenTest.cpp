#include "engine/tweens/TweenFixture.h"

#include "base/log/ExceptionLog.h"
#include "engine/drawing/pictures/Image.h"

#include <cmath>

using TweenTest = TweenFixture;

TEST_F(TweenTest, PlaysByItselfFromTheNextPhaseOn)
{
    const Tween tween = Tween::Move(node, {100, 40}, 1).SetEase(Ease::Linear).OnStart(Note("start"));
    tween.OnComplete(Note("complete")).OnKill(Note("kill"));
    EXPECT_EQ(Take(), "");
    Run(0.5f);
    EXPECT_EQ(node.Position(), Vec2(50, 20));
    EXPECT_EQ(Take(), "start ");
    Run(0.5f);
    EXPECT_EQ(node.Position(), Vec2(100, 40));
    EXPECT_EQ(Take(), "complete kill ");
    EXPECT_TRUE(tween.IsEnded());
    EXPECT_EQ(tweens.Count(), 0);
}

TEST_F(TweenTest, WithoutLengthItEndsInTheNextPhase)
{
    for (const float seconds : {0.f, -1.f})
    {
        node.SetScale(1);
        Tween::Scale(node, 2, seconds).OnComplete(Note("end"));
        EXPECT_EQ(node.Scale().X, 1);
        EXPECT_EQ(Take(), "");
        Run(0);
        EXPECT_EQ(node.Scale().X, 2);
        EXPECT_EQ(Take(), "end ");
    }
}

TEST_F(TweenTest, ReadsItsStartAfterItsDelayAndItsStartCallback)
{
    Tween::MoveX(node, 100, 1)
        .SetEase(Ease::Linear)
        .SetDelay(1)
        .OnStart(&node, [](Node& self) { self.SetPosition({50, 0}); });
    node.SetPosition({-1000, 0});
    Run(1);
    Run(0.5f);
    EXPECT_EQ(node.Position().X, 75);
}

TEST_F(TweenTest, RepeatsInThreeWays)
{
    const auto place = [&](Loop kind, float seconds)
    {
        node.SetPosition({10, 0});
        const Tween tween = Tween::MoveX(node, 20, 1).SetEase(Ease::Linear).SetLoops(3, kind);
        Run(seconds);
        const float x = node.Position().X;
        tween.Kill();
        return x;
    };
    EXPECT_FLOAT_EQ(place(Loop::Restart, 1.25f), 12.5f);
    EXPECT_FLOAT_EQ(place(Loop::Yoyo, 1.25f), 17.5f);
    EXPECT_FLOAT_EQ(place(Loop::Incremental, 1.25f), 22.5f);
    EXPECT_FLOAT_EQ(place(Loop::Restart, 9), 20);
    EXPECT_FLOAT_EQ(place(Loop::Yoyo, 9), 20);
    EXPECT_FLOAT_EQ(place(Loop::Incremental, 9), 40);
}

TEST_F(TweenTest, ManySmallFramesEndOnTime)
{
    Tween::Move(node, {1, 1}, 0.3f).OnComplete(Note("end"));
    for (int i = 0; i < 17; ++i)
        Run(1 / 60.f);
    EXPECT_EQ(Take(), "");
    Run(1 / 60.f);
    EXPECT_EQ(Take(), "end ");
}

TEST_F(TweenTest, TurnsInFourWays)
{
    struct Case
    {
        float From, To;
        RotateMode Mode;
        float Half, End;
    };
    for (const Case& test : std::vector<Case>{
             {350, 10, RotateMode::Shortest, 360, 370},
             {0, 270, RotateMode::Shortest, -45, -90},
             {0, -360, RotateMode::Beyond360, -180, -360},
             {30, 90, RotateMode::AddWorld, 75, 120},
             {30, 90, RotateMode::AddLocal, 75, 120}})
    {
        node.SetRotation(test.From);
        Tween::Rotate(node, test.To, 1, test.Mode).SetEase(Ease::Linear);
        Run(0.5f);
        EXPECT_FLOAT_EQ(node.Rotation(), test.Half);
        Run(0.5f);
        EXPECT_FLOAT_EQ(node.Rotation(), test.End);
    }
}

TEST_F(TweenTest, JumpsInArcs)
{
    const auto height = [&](float power, int arcs, float seconds)
    {
        node.SetPosition({});
        const Tween tween = Tween::Jump(node, {400, 0}, power, arcs, 1).SetEase(Ease::Linear);
        Run(seconds);
        EXPECT_FLOAT_EQ(node.Position().X, 400 * seconds);
        tween.Kill();
        return node.Position().Y;
    };
    EXPECT_FLOAT_EQ(height(2, 1, 0.5f), 200);
    EXPECT_FLOAT_EQ(height(2, 0, 0.5f), 200); // 0 arcs count as one
    EXPECT_FLOAT_EQ(height(-1, 1, 0.5f), -100);
    EXPECT_FLOAT_EQ(height(0, 1, 0.5f), 0);
    EXPECT_FLOAT_EQ(height(1, 2, 0.25f), 100);
    EXPECT_NEAR(height(1, 2, 0.5f), 0, 1e-3f);
    EXPECT_NEAR(height(1, 2, 1), 0, 1e-3f);
}

TEST_F(TweenTest, PunchesAndShakesComeBackToTheirStart)
{
    node.SetPosition({7, 7});
    const std::vector<std::function<Tween()>> makers{
        [&] { return Tween::PunchPosition(node, {30, 0}, 0.5f); },
        [&] { return Tween::PunchPosition(node, {30, 0}, 0.5f, 0, 1); },
        [&] { return Tween::ShakePosition(node, {20, 20}, 0.5f); },
        [&] { return Tween::ShakePosition(node, {20, 20}, 0.5f, {.Vibrato = 0, .IsSnapping = true}); }};
    for (const auto& make : makers)
    {
        make();
        float farthest = 0;
        for (int i = 0; i < 29; ++i)
        {
            Run(1 / 60.f);
            farthest = std::max(farthest, (node.Position() - Vec2{7, 7}).Length());
        }
        EXPECT_GT(farthest, 10);
        EXPECT_LE(farthest, 30);
        Run(1);
        EXPECT_EQ(node.Position(), Vec2(7, 7));
    }
}

TEST_F(TweenTest, WalksAlongAPathAtOneSpeed)
{
    Tween::Path(node, {{300, 0}, {300, 100}}, 4).SetEase(Ease::Linear);
    Run(3);
    EXPECT_NEAR((node.Position() - Vec2{300, 0}).Length(), 0, 1e-3f);
    Run(0.5f);
    EXPECT_NEAR((node.Position() - Vec2{300, 50}).Length(), 0, 1e-3f);
    Run(0.5f);
    EXPECT_EQ(node.Position(), Vec2(300, 100));

    Tween::Path(node, {{0, 400}, {-300, 100}}, 2, PathKind::Smooth).SetEase(Ease::Linear);
    float longest = 0;
    float shortest = 1000;
    for (int i = 0; i < 20; ++i)
    {
        const Vec2 before = node.Position();
        Run(0.1f);
        longest = std::max(longest, (node.Position() - before).Length());
        shortest = std::min(shortest, (node.Position() - before).Length());
    }
    EXPECT_LT(longest, shortest * 1.1f);
    EXPECT_NEAR((node.Position() - Vec2{-300, 100}).Length(), 0, 1e-3f);

    Tween::Path(node, {}, 1);
    Run(1);
    EXPECT_NEAR((node.Position() - Vec2{-300, 100}).Length(), 0, 1e-3f);
}

TEST_F(TweenTest, MovesAnyValueOfAnObject)
{
    struct Counter : Object
    {
        void Show(int value) { Texts += std::to_string(value) + " "; }
        float GetFill() const { return Fill; }
        void SetFill(float fill) { Fill = fill; }
        std::string Texts;
        float Fill = 0.5f;
    };
    auto counter = std::make_unique<Counter>();
    Tween::Value(counter.get(), 0, 3, 1, &Counter::Show).SetEase(Ease::Linear);
    Tween::Value(counter.get(), &Counter::GetFill, 1, 1, &Counter::SetFill).SetEase(Ease::Linear);
    Tween::Value(counter.get(), 0, 1, 1, [](Counter& self, Color color) { self.Fill += color.R * 0; })
        .OnKill(Note("gone"));
    Run(0.5f);
    EXPECT_FLOAT_EQ(counter->Fill, 0.75f);
    Run(0.4f, 20);
    EXPECT_EQ(counter->Texts, "2 3 ");
    counter.reset();
    Run(0.5f);
    EXPECT_EQ(Take(), "gone ");
}

TEST_F(TweenTest, ColoursAndFillsAGraphic)
{
    Image& image = node.Add<Image>("", Color{0, 0, 0, 0});
    const Ref<Image> ref = image;
    Tween::Color(ref, {1, 0.5f, 0, 1}, 1).SetEase(Ease::Linear);
    Tween::Fill(&image, 0, 1).SetEase(Ease::Linear);
    Run(0.5f);
    EXPECT_EQ(image.GetColor(), Color(0.5f, 0.25f, 0, 0.5f));
    EXPECT_EQ(image.Fill(), 0.5f);
    EXPECT_EQ(Tweens::Kill(image), 2);
    Tween::Alpha(image, 1, 1);
    EXPECT_EQ(Tweens::Complete(node), 1);
    EXPECT_EQ(image.GetColor(), Color(0.5f, 0.25f, 0, 1));
}

TEST_F(TweenTest, IsFoundByItsTagOrItsTarget)
{
    Node& other = scene.Root().AddNode("Other");
    Tween::MoveX(node, 100, 1).OnComplete(Note("complete")).OnKill(Note("moved"));
    Tween::MoveX(other, 100, 1).SetTag(node).OnKill(Note("tagged"));
    Tween::MoveY(other, 100, 1).SetTag("fade").OnKill(Note("text"));
    Sequence sequence;
    sequence.Append(Tween::MoveY(node, 1, 1)).OnKill(Note("sequence"));

    EXPECT_TRUE(Tweens::IsAnyPlaying(node));
    EXPECT_EQ(Tweens::Kill(node), 2);
    EXPECT_EQ(Take(), "moved tagged ");
    EXPECT_EQ(Tweens::Complete("fade"), 1);
    EXPECT_EQ(other.Position(), Vec2(0, 100));
    EXPECT_EQ(Tweens::Kill("fade"), 0);
    EXPECT_EQ(Take(), "text ");
    EXPECT_FALSE(sequence.IsEnded());
}

TEST_F(TweenTest, EndsWithItsTargetButPlaysOnWhileThatIsHidden)
{
    node.SetActive(false);
    Tween::MoveX(node, 100, 1).OnComplete(Note("complete")).OnKill(Note("kill"));
    Tween::MoveX(node, 100, 1).OnKill(Note("paused")).Pause();
    Run(0.5f);
    EXPECT_GT(node.Position().X, 0);
    node.Destroy();
    Run(0.1f);
    EXPECT_EQ(Take(), "kill paused ");
    EXPECT_EQ(tweens.Count(), 0);
}

TEST_F(TweenTest, CallbacksMayDoAnything)
{
    const Tween first = Tween::MoveX(node, 1, 1);
    first.OnUpdate([first] { first.Kill(); }).OnKill(Note("killed"));
    const Tween second = Tween::MoveY(node, 1, 1);
    second.OnComplete(
        [this, second]
        {
            EXPECT_FALSE(second.IsPlaying());
            Tweens::Kill(node);
            Tween::Fade(node, 0, 0).OnComplete(Note("next"));
        });
    Tween::Value(&node, 0, 1, 1, [](Node&, float) { throw std::runtime_error("broken"); });
    Run(1);
    EXPECT_EQ(Take(), "killed ");
    EXPECT_EQ(node.Opacity(), 1);
    Run(0.1f);
    EXPECT_EQ(Take(), "next ");
    EXPECT_EQ(node.Opacity(), 0);
    EXPECT_EQ(tweens.Count(), 0);
    ExceptionLog::Clear();
}

TEST_F(TweenTest, CanBeAwaited)
{
    struct Waiter : Object
    {
        Task<> Wait(Tween tween, CancelToken token)
        {
            co_await tween.Wait(token);
            ++Ends;
        }
        int Ends = 0;
    } waiter;
    waiter.Wait(Tween(), {});
    EXPECT_EQ(waiter.Ends, 1);
    const Tween played = Tween::MoveX(node, 1, 1);
    const Tween killed = Tween::MoveX(node, 1, 1);
    CancelSource source;
    waiter.Wait(played, {});
    waiter.Wait(killed, {});
    waiter.Wait(Tween::MoveX(node, 1, 1), source.Token());
    killed.Kill();
    EXPECT_EQ(waiter.Ends, 2);
    source.Cancel();
    Run(1);
    EXPECT_EQ(waiter.Ends, 3);
}

TEST_F(TweenTest, EachEaseLeadsFromStartToEnd)
{
    for (int i = 0; i <= int(Ease::Flash); ++i)
    {
        const Ease ease = ToEnum<Ease>(i);
        EXPECT_NEAR(ApplyEase(ease, 0), 0, 1e-3f) << EnumName(ease);
        EXPECT_NEAR(ApplyEase(ease, 1), 1, 1e-3f) << EnumName(ease);
        float step = 0;
        for (float time = 0; time < 1; time += 0.01f)
            step = std::max(step, std::abs(ApplyEase(ease, time + 0.01f) - ApplyEase(ease, time)));
        EXPECT_LT(step, 0.12f) << EnumName(ease);
    }
    EXPECT_GT(ApplyEase(Ease::OutBack, 0.6f), 1.05f);
    EXPECT_LT(ApplyEase(Ease::InOutBack, 0.2f), -0.05f);
    EXPECT_FLOAT_EQ(ApplyEase(Ease::InQuad, 0.5f), 0.25f);
    EXPECT_FLOAT_EQ(ApplyEase(Ease::OutQuad, 0.5f), 0.75f);
}
