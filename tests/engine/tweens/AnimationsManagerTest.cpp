#include "engine/tweens/AnimationsManager.h"

#include "engine/tweens/TweenFixture.h"

using enum AnimationStreamType;

struct AnimationsManagerTest : TweenFixture
{
    Tween Make(const std::string& name, float seconds)
    {
        Sequence sequence;
        sequence.AppendCallback(Note(name)).AppendInterval(seconds).OnComplete(Note("/" + name));
        return sequence;
    }
    AnimationsManager animations;
};

TEST_F(AnimationsManagerTest, QueuedOnesFollowEachOtherAndWaitForParallelOnes)
{
    animations.AddAnimation(EndGame, Make("a", 1));
    animations.AddAnimation(EndGame, Make("b", 1));
    animations.AddParallelAnimation(EndGame, Make("p", 2));
    animations.AddAnimation(StartGame, Make("s", 1));
    animations.AddAnimation(EndGame, Tween());
    EXPECT_TRUE(animations.HasActiveAnimations(EndGame));
    Run(1);
    EXPECT_EQ(Take(), "a /a p s /s ");
    EXPECT_FALSE(animations.HasActiveAnimations(StartGame));
    Run(1);
    EXPECT_EQ(Take(), "/p ");
    Run(1);
    EXPECT_EQ(Take(), "b /b ");
    EXPECT_FALSE(animations.HasActiveAnimations(EndGame));
}

TEST_F(AnimationsManagerTest, KilledOnesCountAsEnded)
{
    const Tween running = Make("a", 9);
    const Tween waiting = Make("b", 9);
    const Tween parallel = Make("p", 9);
    animations.AddAnimation(EndGame, running);
    animations.AddAnimation(EndGame, waiting);
    animations.AddParallelAnimation(EndGame, parallel);
    animations.AddAnimation(EndGame, Make("c", 1));
    Run(1);
    waiting.Kill();
    running.Kill();
    Run(1);
    EXPECT_EQ(Take(), "a p ");
    parallel.Kill();
    Run(1);
    EXPECT_EQ(Take(), "c /c ");
}

TEST_F(AnimationsManagerTest, WhatTheLastCallbackQueuesComesNext)
{
    Sequence head;
    head.AppendCallback([this] { animations.AddAnimation(EndGame, Make("next", 1)); });
    animations.AddAnimation(EndGame, head);
    Run(1);
    EXPECT_TRUE(animations.HasActiveAnimations(EndGame));
    Run(1);
    EXPECT_EQ(Take(), "next /next ");
}

TEST_F(AnimationsManagerTest, LeavesAHeadAloneThatWaitsForAnAnswer)
{
    Sequence head;
    head.AppendCallback([head] { head.Pause(); }).AppendCallback(Note("answered"));
    animations.AddAnimation(EndGame, head);
    animations.AddParallelAnimation(EndGame, Make("p", 1));
    Run(2, 2);
    EXPECT_EQ(Take(), "p /p ");
    head.Play();
    Run(0);
    EXPECT_EQ(Take(), "answered ");
}
