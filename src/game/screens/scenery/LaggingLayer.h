#pragma once

#include "engine/controls/ScrollView.h"

// A layer of a page's scenery that lags behind while the page slides, as far things do: at 0 it stands still, at 1 it
// keeps up. The page cuts off what would stick out.
class LaggingLayer : public Component
{
public:
    LaggingLayer(Node& page, float nearness) : _page(page), _nearness(nearness) {}

    void OnCreate() override;
    void OnEnable() override { Follow(); }
    void OnResize() override { Follow(); }

private:
    void Follow();

    Ref<Node> _page;
    Ref<ScrollView> _pages;
    float _nearness;
};
