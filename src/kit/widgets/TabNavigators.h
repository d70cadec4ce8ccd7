#pragma once

#include "engine/controls/Toggle.h"
#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Sequence.h"

// Shows the page that belongs to the toggle that is on.
class SimpleTabNavigator : public Component
{
public:
    explicit SimpleTabNavigator(size_t startPage = 0) : _startPage(startPage) {}
    void AddTab(Toggle& toggle, Node& page);

private:
    void ShowPage(size_t index);

    size_t _startPage;
    std::vector<Ref<Node>> _pages;
};

// Leafs to the right through pages that stand side by side in its node. A dot for each page tells which one it is.
class TabNavigator : public Component
{
public:
    explicit TabNavigator(std::vector<Ref<Image>> dots) : _dots(std::move(dots)) {}

    bool HasNextPage() const { return _current + 1 < _dots.size(); }
    Sequence ShowNextPage();
    // Back to the first one, at once.
    void ResetPages();

private:
    std::vector<Ref<Image>> _dots;
    size_t _current = 0;
};
