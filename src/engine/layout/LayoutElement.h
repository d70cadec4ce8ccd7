#pragma once

#include "engine/nodes/Component.h"

// How large a node wants to be in its group.
struct LayoutOptions
{
    // Not set means the size that the node has.
    std::optional<float> MinWidth;
    std::optional<float> MinHeight;
    // How much of the free space the node gets, relative to the shares of the others.
    float Share = 0;
    // The group leaves the node where it is.
    bool IsIgnored = false;
};

// Tells the layout group around a node how to place it. Without this component the node keeps its size.
class LayoutElement : public Component
{
public:
    explicit LayoutElement(LayoutOptions options = {}) : _options(options) {}

    const LayoutOptions& GetOptions() const { return _options; }
    void SetOptions(LayoutOptions options)
    {
        _options = options;
        if (Node* parent = GetNode().Parent())
            parent->RequestArrange();
    }
    void SetMinHeight(float height)
    {
        LayoutOptions options = _options;
        options.MinHeight = height;
        SetOptions(options);
    }

private:
    LayoutOptions _options;
};
