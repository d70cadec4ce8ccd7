#pragma once

#include "engine/nodes/Node.h"

// The node that a tween moves, named by itself or by one of its components.
class TweenTarget
{
public:
    TweenTarget(Node& node) : Moved(node), Named(node) {}
    TweenTarget(Component& component) : Moved(component.GetNode()), Named(component) {}
    template <class T>
    TweenTarget(const Ref<T>& target) : TweenTarget(*target)
    {
    }
    template <class T>
    TweenTarget(T* target) : TweenTarget(*Ref<T>(target))
    {
    }

    Ref<Node> Moved;
    // The node or component that was given. Tweens::Kill finds the tween by this object and by the moved node.
    Ref<const Object> Named;
};
