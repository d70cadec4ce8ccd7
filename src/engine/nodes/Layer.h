#pragma once

// What lies over what, back to front. Within a layer the order counts, then the place in the tree.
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
