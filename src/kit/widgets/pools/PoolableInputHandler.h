#pragma once

#include "engine/controls/ClickArea.h"
#include "kit/widgets/pools/UIElementsPool.h"

// Lies over something that cannot be tapped otherwise, such as a letter of the board, and covers it.
class PoolableInputHandler : public PoolableUIElement
{
public:
    static PoolableInputHandler& Build(Node& parent)
    {
        Node& node = parent.AddNode("PoolableInputHandler", Place::Fill());
        node.Add<ClickArea>();
        return node.Add<PoolableInputHandler>();
    }

    // Its listeners are those of one use.
    Event<> OnItemClick;

    void OnInitialize() override
    {
        Find<ClickArea>()->OnClick.Add(this, [](PoolableInputHandler& self) { self.OnItemClick(); });
    }
    void OnReset() override { OnItemClick.Clear(); }
};
