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

// Turns to the right through pages that lie side by side in its node. There is a dot for each page, and that of the
// current page is visible.
class TabNavigator : public Component
{
public:
    explicit TabNavigator(std::vector<Ref<Image>> dots) : _dots(std::move(dots)) {}

    bool HasNextPage() const { return _current + 1 < _dots.size(); }
    Sequence ShowNextPage();
    // Returns to the first page without animation.
    void ResetPages();

private:
    std::vector<Ref<Image>> _dots;
    size_t _current = 0;
};
