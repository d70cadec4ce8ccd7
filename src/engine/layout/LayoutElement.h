#pragma once

#include "engine/nodes/Component.h"

// How large a node wants to be in its group.
struct LayoutWish
{
    // Not set means the size that the node has.
    std::optional<float> MinWidth;
    std::optional<float> MinHeight;
    // How much of the free space the node gets, relative to the shares of the others.
    float Share = 0;
    // The group leaves the node where it is.
    bool IsIgnored = false;
};

// What a node wishes from the layout group around it. Without this component it keeps its size.
class LayoutElement : public Component
{
public:
    explicit LayoutElement(LayoutWish wish = {}) : _wish(wish) {}

    const LayoutWish& GetWish() const { return _wish; }
    void SetWish(LayoutWish wish)
    {
        _wish = wish;
        if (Node* parent = GetNode().Parent())
            parent->RequestArrange();
    }
    void SetMinHeight(float height)
    {
        LayoutWish wish = _wish;
        wish.MinHeight = height;
        SetWish(wish);
    }

private:
    LayoutWish _wish;
};
