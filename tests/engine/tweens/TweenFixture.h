#pragma once

#include "engine/nodes/Scene.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tweens.h"

#include <gtest/gtest.h>

// A scene with one node, running tweens and a journal of what was called.
struct TweenFixture : testing::Test
{
    struct Journal : Object
    {
        std::string Text;
    };

    Callback<> Note(std::string word)
    {
        return {&journal, [word](Journal& self) { self.Text += word + " "; }};
    }
    std::string Take() { return std::exchange(journal.Text, ""); }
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
