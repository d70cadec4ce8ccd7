#include "engine/tweens/TweenFixture.h"

#include "base/log/ExceptionLog.h"

using SequenceTest = TweenFixture;

TEST_F(SequenceTest, OneLongFrameRunsAllStepsInOrder)
{
    for (const int frames : {1, 7, 1000})
    {
        node.SetPosition({});
        Sequence sequence;
        sequence.AppendCallback(Note("a"))
            .Append(Tween::MoveX(node, 100, 1).OnComplete(Note("moved")))
            .Join(Tween::Fade(node, 0, 0.5f).OnComplete(Note("faded")))
            .AppendCallback(Note("b"))
            .AppendInterval(1)
            .InsertCallback(0.25, Note("early"))
            .Append(Tween::MoveX(node, 150, 1))
            .OnComplete(Note("end"));
        Run(10, frames);
        EXPECT_EQ(Take(), "a early faded moved b end ") << frames;
        EXPECT_EQ(node.Position().X, 150);
        EXPECT_EQ(tweens.Count(), 0);
    }
}

TEST_F(SequenceTest, EmptyOnesAndMissingTweensAreHarmless)
{
    Sequence().OnComplete(Note("empty"));
    Sequence sequence;
    sequence.Append(Tween()).Join(Sequence()).Append(Tween::MoveX(node, 1, 0)).AppendCallback(Note("last"));
    EXPECT_EQ(Take(), "");
    Run(0);
    EXPECT_EQ(Take(), "empty last ");
    EXPECT_TRUE(sequence.IsEnded());
    sequence.Kill();
    EXPECT_THROW(sequence.AppendInterval(1), std::logic_error);
}

TEST_F(SequenceTest, DrivesItsTweensAlone)
{
    const Tween part = Tween::MoveX(node, 100, 1).SetEase(Ease::Linear);
    Sequence inner;
    inner.AppendInterval(1).Append(part).SetLoops(-1); // endless, but plays once inside another sequence
    Sequence outer;
    outer.Insert(1, inner).Append(Tween::MoveX(node, 0, 1).SetEase(Ease::Linear)).OnComplete(Note("end"));
    part.Complete();
    Run(2);
    EXPECT_EQ(node.Position().X, 0);
    Run(0.5f);
    EXPECT_FLOAT_EQ(node.Position().X, 50);
    Run(1);
    EXPECT_FLOAT_EQ(node.Position().X, 50);
    EXPECT_EQ(Take(), "");
    Run(0.5f);
    EXPECT_EQ(Take(), "end ");

    const Tween twice = Tween::MoveX(node, 1, 1);
    EXPECT_THROW(Sequence().Append(twice).Append(twice), std::logic_error);
}

TEST_F(SequenceTest, AnEaseBendsTheWholeTime)
{
    Sequence sequence;
    sequence.Append(Tween::MoveX(node, 100, 1).SetEase(Ease::Linear))
        .Append(Tween::MoveY(node, 100, 1).SetEase(Ease::Linear))
        .SetEase(Ease::InQuad);
    Run(1);
    EXPECT_NEAR(node.Position().X, 50, 0.01f);
    Run(1);
    EXPECT_EQ(node.Position(), Vec2(100, 100));
}

TEST_F(SequenceTest, RestartsFromTheStartState)
{
    Sequence sequence;
    sequence.AppendCallback(Note("go"))
        .Append(Tween::MoveX(node, 100, 1).SetEase(Ease::Linear))
        .Append(Tween::MoveX(node, 200, 1).SetEase(Ease::Linear))
        .SetLoops(3);
    Run(1.5f);
    EXPECT_FLOAT_EQ(node.Position().X, 150);
    Run(1);
    EXPECT_FLOAT_EQ(node.Position().X, 50);
    Run(5);
    EXPECT_FLOAT_EQ(node.Position().X, 200);
    EXPECT_EQ(Take(), "go go go ");
}

TEST_F(SequenceTest, GoesThereAndBack)
{
    Sequence inner;
    inner.Append(Tween::MoveX(node, 200, 1).SetEase(Ease::Linear)).AppendCallback(Note("c")).AppendInterval(1);
    Sequence sequence;
    sequence.AppendCallback(Note("a"))
        .Append(Tween::MoveX(node, 100, 1).SetEase(Ease::Linear))
        .AppendCallback(Note("b"))
        .Append(inner)
        .AppendCallback(Note("d"))
        .SetLoops(3, Loop::Yoyo);
    Run(4.5f, 9);
    EXPECT_FLOAT_EQ(node.Position().X, 150);
    EXPECT_EQ(Take(), "a b c d c ");
    Run(1, 2);
    EXPECT_FLOAT_EQ(node.Position().X, 50);
    Run(1, 2);
    EXPECT_FLOAT_EQ(node.Position().X, 50);
    Run(5);
    EXPECT_FLOAT_EQ(node.Position().X, 200);
    EXPECT_EQ(Take(), "b a b c d ");
}

TEST_F(SequenceTest, CallsAndEndsTheSameInLongAndShortFrames)
{
    for (const int frames : {1, 200})
    {
        node.SetPosition({});
        Sequence inner;
        inner.AppendCallback(Note("turn")).Append(Tween::MoveX(node, 10, 0.3f)).SetLoops(3, Loop::Yoyo);
        Sequence outer;
        outer.Append(inner)
            .Insert(0.5, Tween::MoveY(node, 50, 0.1f).SetDelay(0.1f))
            .Insert(0.5, Tween::MoveY(node, 10, 0.2f))
            .SetLoops(2, Loop::Yoyo);
        Run(3, frames);
        EXPECT_EQ(Take(), "turn turn turn turn ") << frames;
        EXPECT_EQ(node.Position(), Vec2()) << frames;
    }
}

TEST_F(SequenceTest, IncrementalRoundsGoOnFromWhereTheLastEnded)
{
    Sequence sequence;
    sequence.Append(Tween::Rotate(node, 10, 1, RotateMode::AddLocal)).SetLoops(3, Loop::Incremental);
    Run(3, 30);
    EXPECT_FLOAT_EQ(node.Rotation(), 30);
}

TEST_F(SequenceTest, EndlessRoundsWithoutLengthRunOncePerFrame)
{
    Sequence sequence;
    sequence.AppendCallback(Note("tick")).SetLoops(-1);
    Run(1, 3);
    EXPECT_EQ(Take(), "tick tick tick ");
    sequence.Complete();
    EXPECT_TRUE(sequence.IsEnded());
}

TEST_F(SequenceTest, EndlessOnesEndWithTheirTargets)
{
    Sequence moving;
    moving.Append(Tween::MoveX(node, 1, 1)).SetLoops(-1, Loop::Yoyo).OnKill(Note("kill"));
    Sequence finite;
    finite.Append(Tween::MoveX(node, 1, 1).OnKill(Note("part"))).AppendInterval(2).AppendCallback(Note("unlock"));
    Run(0.5f);
    node.Destroy();
    Run(1);
    EXPECT_EQ(Take(), "kill part ");
    Run(2);
    EXPECT_EQ(Take(), "unlock ");
}

TEST_F(SequenceTest, CompletesInsideTheCall)
{
    Sequence sequence;
    sequence.AppendCallback(Note("a")).Append(Tween::MoveX(node, 10, 1)).AppendCallback(Note("b"));
    sequence.OnComplete(Note("complete")).OnKill(Note("kill"));
    sequence.AppendCallback([sequence] { sequence.Complete(); }).AppendCallback(Note("c"));
    sequence.Pause();
    sequence.Complete();
    EXPECT_EQ(Take(), "a b c complete kill ");
    EXPECT_EQ(node.Position().X, 10);
    Run(1);
    EXPECT_EQ(Take(), "");
}

TEST_F(SequenceTest, StopsRightWhereACallbackPausesIt)
{
    for (const bool isNested : {false, true})
    {
        node.SetPosition({});
        Sequence sequence;
        sequence.AppendInterval(0.5f)
            .AppendCallback([sequence] { sequence.Pause(); })
            .AppendCallback(Note("after"))
            .Append(Tween::MoveX(node, 100, 1).SetEase(Ease::Linear))
            .OnComplete(Note("end"));
        if (isNested)
            Sequence().AppendInterval(0.5f).Append(sequence);
        Run(5);
        EXPECT_EQ(Take(), "");
        EXPECT_FALSE(sequence.IsPlaying());
        Run(5);
        EXPECT_EQ(node.Position().X, 0);
        sequence.Play().Play();
        EXPECT_EQ(Take(), "");
        Run(0.25f);
        EXPECT_EQ(Take(), "after ");
        EXPECT_FLOAT_EQ(node.Position().X, 25);
        Run(1);
        EXPECT_EQ(Take(), "end ");
    }
}

TEST_F(SequenceTest, MayGoOnInsideTheCallbackThatPausedIt)
{
    Sequence sequence;
    sequence.AppendCallback([sequence] { sequence.Pause(), sequence.Play(); }).AppendInterval(1);
    sequence.AppendCallback(Note("shown"));
    Run(1);
    EXPECT_EQ(Take(), "shown ");
}

TEST_F(SequenceTest, FailingCallbacksDoNotStopIt)
{
    Sequence sequence;
    sequence.AppendCallback([] { throw std::runtime_error("broken"); }).AppendCallback(Note("next"));
    Run(0);
    EXPECT_EQ(Take(), "next ");
    ExceptionLog::Clear();
}

TEST_F(SequenceTest, HoldsTheInputLockUntilItEnds)
{
    InputController input;
    const auto hold = [&]
    {
        Sequence sequence;
        sequence.AppendInterval(1).HoldInput(input, journal);
        EXPECT_TRUE(input.IsLocked());
        return sequence;
    };
    hold();
    Run(1);
    EXPECT_FALSE(input.IsLocked());
    hold().Kill();
    EXPECT_FALSE(input.IsLocked());
    {
        Tweens other;
        hold();
    }
    EXPECT_FALSE(input.IsLocked());
}

TEST_F(SequenceTest, ChangesItsSpeedOnTheWayWhileItsParentMoves)
{
    Node& boat = node.AddNode("Boat", Place::Center({}));
    Sequence trip;
    trip.Append(Tween::LocalPath(boat, {{100, 0}, {100, 300}}, 4).SetEase(Ease::Linear));
    Run(1);
    node.SetPosition({500, 500});
    trip.SetSpeed(2);
    Run(1);
    EXPECT_EQ(boat.Position(), (Vec2{100, 200}));
    Run(0.5f);
    EXPECT_TRUE(trip.IsEnded());
}
