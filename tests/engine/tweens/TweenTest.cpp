#include "engine/nodes/Scene.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"

#include <gtest/gtest.h>

namespace
{
// A scene with one node and a journal of what was called.
struct TweenTest : testing::Test
{
    struct Journal : Object
    {
        std::string Text;
        void Write(std::string_view word) { Text += std::string(word) + " "; }
        std::string Take() { return std::exchange(Text, ""); }
    };

    Callback<> Note(std::string word)
    {
        return {&journal, [word](Journal& self) { self.Write(word); }};
    }

    void Run(float seconds, int frames = 1)
    {
        for (int i = 0; i < frames; ++i)
            tweens.Update(seconds / float(frames));
    }

    Journal journal;
    Container container{"Test"};
    Tweens tweens;
    Scene scene{container, {1080, 1920}};
    Node& node = scene.Root().AddNode("Star", Place::Center({100, 100}));
};
}

TEST_F(TweenTest, PlaysByItselfFromTheNextPhaseOn)
{
    const Tween tween = Tween::Move(node, {100, 40}, 1).SetEase(Ease::Linear).OnStart(Note("start"));
    tween.OnComplete(Note("complete")).OnKill(Note("kill"));
    EXPECT_EQ(journal.Take(), "");
    Run(0.5f);
    EXPECT_EQ(node.Position(), Vec2(50, 20));
    EXPECT_EQ(journal.Take(), "start ");
    Run(0.5f);
    EXPECT_EQ(node.Position(), Vec2(100, 40));
    EXPECT_EQ(journal.Take(), "complete kill ");
    EXPECT_TRUE(tween.IsEnded());
    EXPECT_EQ(tweens.Count(), 0);
}

TEST_F(TweenTest, OneLongFrameRunsAllStepsInOrder)
{
    Sequence sequence;
    sequence.AppendCallback(Note("a"))
        .Append(Tween::MoveX(node, 100, 1).OnComplete(Note("moved")))
        .Join(Tween::Fade(node, 0, 0.5f).OnComplete(Note("faded")))
        .AppendCallback(Note("b"))
        .AppendInterval(1)
        .InsertCallback(0.25, Note("early"))
        .Append(Tween::MoveX(node, 50, 1).SetRelative())
        .OnComplete(Note("end"));
    Run(10);
    EXPECT_EQ(journal.Take(), "a early faded moved b end ");
    EXPECT_EQ(node.Position().X, 150);
    EXPECT_EQ(tweens.Count(), 0);
}
