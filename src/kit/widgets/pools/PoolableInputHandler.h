#pragma once

#include "engine/controls/ClickArea.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Covers something that cannot be tapped by itself, such as a letter of the board, and reports taps on it.
class PoolableInputHandler : public PoolableUIElement
{
public:
    static PoolableInputHandler& Build(Node& parent)
    {
        Node& node = parent.AddNode("PoolableInputHandler", Place::Fill());
        node.Add<ClickArea>();
        return node.Add<PoolableInputHandler>();
    }

    // Its listeners are removed when the handler returns to the pool.
    Event<> OnItemClick;

    void OnInitialize() override
    {
        Find<ClickArea>()->OnClick.Add(this, [](PoolableInputHandler& self) { self.OnItemClick(); });
    }
    void OnReset() override { OnItemClick.Clear(); }
};
