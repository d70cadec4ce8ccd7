#include "game/play/wheel/WaterRings.h"

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Tween.h"
#include "engine/tweens/Tweens.h"
#include "kit/widgets/Shapes.h"

namespace
{
constexpr float Seconds = 0.5f;
constexpr float RingEndScale = 1.35f;
constexpr float RingAlpha = 0.6f;
}

WaterRings& WaterRings::Build(Node& parent)
{
    Node& node = parent.AddNode("WaterRings");
    auto& rings = node.Add<WaterRings>();
    for (auto& ring : rings._rings)
    {
        ring = AddImage(node, Place::Center({}), "glyphs/ripple");
        ring->GetNode().SetActive(false);
    }
    return rings;
}

void WaterRings::Spread(Vec2 position, float size)
{
    const Ref<Image> ring = _rings[_next];
    _next = (_next + 1) % _rings.size();
    Tweens::Kill(ring);
    Node& node = ring->GetNode();
    node.SetActive(true);
    node.SetWorldPosition(position);
    node.SetSize({size, size});
    node.SetScale(1);
    ring->SetAlpha(RingAlpha);
    Tween::Scale(ring, RingEndScale, Seconds);
    Tween::Alpha(ring, 0, Seconds).OnComplete(&node, [](Node& self) { self.SetActive(false); });
}
