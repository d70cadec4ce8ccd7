#pragma once

#include "base/errors/Errors.h"
#include "engine/nodes/Component.h"
#include "engine/nodes/Node.h"

class Button;
class ScrollView;
class Toggle;

// Marks a node with an id by which a tool that takes screenshots finds it, whatever the node is called.
template <class T>
class ScreenshotsToolComponent : public Component
{
public:
    explicit ScreenshotsToolComponent(std::string id) : _id(std::move(id)) {}

    const std::string& Id() const { return _id; }
    // The marked component, which is on the same node.
    T& Target() const
    {
        T* target = GetNode().template Find<T>();
        if (!target)
            throw InvalidState("the marker " + _id + " has nothing to mark");
        return *target;
    }

private:
    const std::string _id;
};

using ScreenshotsToolButton = ScreenshotsToolComponent<Button>;
using ScreenshotsToolScroll = ScreenshotsToolComponent<ScrollView>;
using ScreenshotsToolToggle = ScreenshotsToolComponent<Toggle>;
