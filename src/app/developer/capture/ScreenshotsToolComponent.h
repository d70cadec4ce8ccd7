#pragma once

#include "base/errors/Errors.h"
#include "engine/nodes/Component.h"
#include "engine/nodes/Node.h"

class Button;
class ScrollView;
class Toggle;

// Marks a node by which a driver of screenshots finds its way, whatever the node is called.
template <class T>
class ScreenshotsToolComponent : public Component
{
public:
    explicit ScreenshotsToolComponent(std::string id) : _id(std::move(id)) {}

    const std::string& Id() const { return _id; }
    // What is marked: a component of the same node.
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
