#include "engine/drawing/ScenePainter.h"

#include "base/log/ExceptionLog.h"
#include "engine/nodes/LayerOrder.h"

#include <utility>

namespace
{
void ClearChanged(Node& node)
{
    if (!node.HasChanged())
        return;
    node.ClearChanged();
    for (const auto& child : node.Children())
        ClearChanged(*child);
}

// One thing alone needs no texture to fade: only where things overlap would the lower ones shine through.
bool IsGroup(const Node& node)
{
    return node.Children().size() + node.Components().size() > 1;
}
}

bool ScenePainter::Draw(Scene& scene, Canvas& canvas)
{
    if (_isFresh && !scene.Root().HasChanged())
        return false;
    _isFresh = true;
    for (auto& [node, kept] : _kept)
        kept.IsUsed = false;
    canvas.Begin(scene.Root().Size());
    _isGround = true;
    _isGroundFresh = false;
    _window = canvas.Place(_joinedGround);
    for (Node* layer : FindLayers(scene))
        DrawLayer(*layer, canvas);
    DrawGround(canvas);
    std::erase_if(_kept, [](const auto& entry) { return !entry.second.IsUsed; });
    ClearChanged(scene.Root());
    return true;
}

void ScenePainter::Forget()
{
    _kept.clear();
    _lastGround.clear();
    _joinedGround = {};
    _isJoined = false;
    _isFresh = false;
}

// Masks and opacities above a layer hold for it, too.
void ScenePainter::DrawLayer(Node& layer, Canvas& canvas)
{
    std::vector<Node*> path;
    for (Node* node = layer.Parent(); node; node = node->Parent())
        path.push_back(node);
    const std::function<void()> drawWithin = [&]
    {
        if (path.empty())
            return DrawNode(layer, canvas);
        Node& node = *path.back();
        path.pop_back();
        const Canvas::Within within(canvas, node.ToParent(), node.Opacity());
        if (node.IsMask())
            canvas.Clip(node.Area());
        drawWithin();
    };
    drawWithin();
}

void ScenePainter::DrawNode(Node& node, Canvas& canvas)
{
    if (!node.IsActive() || node.Opacity() <= 0)
        return;
    const Canvas::Within within(canvas, node.ToParent(), node.Opacity());
    const bool isFading = node.Opacity() < 1 && IsGroup(node);
    if (!canvas.IsMeasuring() && (isFading || (node.IsStill() && !_isKeeping)))
        DrawKept(node, canvas);
    else
        DrawContent(node, canvas);
}

void ScenePainter::DrawKept(Node& node, Canvas& canvas)
{
    if (!node.IsStill())
        DrawGround(canvas);
    const auto [found, isNew] = _kept.try_emplace(&node);
    Kept& kept = found->second;
    kept.IsUsed = true;
    if (isNew || node.HasChanged() || !canvas.Fits(kept.Picture))
    {
        const bool wasKeeping = std::exchange(_isKeeping, _isKeeping || node.IsStill());
        const bool isTaken = canvas.Take(kept.Picture, [&] { DrawContent(node, canvas); });
        _isKeeping = wasKeeping;
        if (!isTaken)
        {
            _kept.erase(&node);
            return DrawContent(node, canvas);
        }
        _isGroundFresh |= _isGround;
    }
    if (_isGround)
        _ground.push_back(canvas.Place(kept.Picture));
    else
        canvas.DrawSnapshot(kept.Picture);
}

void ScenePainter::DrawGround(Canvas& canvas)
{
    if (!std::exchange(_isGround, false))
        return;
    const bool isResting = !_isGroundFresh && _ground == _lastGround;
    if (isResting && _ground.size() > 1)
    {
        _joinedGround.ToPixels = _window.How.ToPixels;
        if (!std::exchange(_isJoined, true))
            canvas.Join(_joinedGround, _ground);
        canvas.Draw(_window);
    }
    else
    {
        _isJoined = false;
        for (const Canvas::PlacedSnapshot& part : _ground)
            canvas.Draw(part);
    }
    _lastGround.swap(_ground);
    _ground.clear();
}

void ScenePainter::DrawContent(Node& node, Canvas& canvas)
{
    if (node.IsMask())
        canvas.Clip(node.Area());
    for (const auto& component : node.Components())
        if (component->IsEnabled() && component->Draws())
        {
            if (!_isKeeping && !canvas.IsMeasuring())
                DrawGround(canvas);
            Guarded("Draw", [&] { component->Draw(canvas); });
        }
    for (const auto& child : node.Children())
        if (!child->OwnLayer())
            DrawNode(*child, canvas);
}
