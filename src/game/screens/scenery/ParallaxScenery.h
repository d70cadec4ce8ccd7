#pragma once

#include "engine/controls/ScrollView.h"

// Lets the far layers of a page's scenery lag behind while the page slides. The page cuts off what would stick out.
class ParallaxScenery : public Component
{
public:
    explicit ParallaxScenery(Node& page) : _page(page) {}

    // At 0 the layer does not move on the screen, at 1 it keeps up with the page.
    void AddLayer(Node& layer, float nearness) { _layers.push_back({layer, nearness}); }

    void OnCreate() override;
    void OnEnable() override { Follow(); }
    void OnResize() override { Follow(); }

private:
    struct Layer
    {
        Ref<Node> Moved;
        float Nearness;
    };
    void Follow();

    Ref<Node> _page;
    Ref<ScrollView> _pages;
    std::vector<Layer> _layers;
};
