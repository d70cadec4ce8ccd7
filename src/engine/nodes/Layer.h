#pragma once

// Layers from back to front. Within a layer, nodes are sorted by their order, then by their position in the tree.
enum class Layer
{
    NavBarHidden,
    Default,
    NavBar,
    Foreground,
    Tutorial,
    Dialog,
    Reward,
    Toast,
    Cursor,
    Loading,
};
