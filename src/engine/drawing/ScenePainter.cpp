#include "engine/drawing/ScenePainter.h"

#include "base/log/ExceptionLog.h"
#include "engine/drawing/LastingScenery.h"
#include "engine/drawing/TrimUnused.h"
#include "engine/nodes/LayerOrder.h"

#include <algorithm>
#include <utility>

namespace
{
void ClearChanged(Node& node)
{
    if (!node.HasChanged() || !node.IsActive())
        return;
    node.ClearChanged();
    for (const auto& child : node.Children())
        ClearChanged(*child);
}

// Whether the node shows several things. Only such a node needs a texture to fade: where things overlap, the lower ones
// would shine through.
bool IsGroup(const Node& node)
{
    const auto draws = [](const auto& component) { return component->Draws(); };
    const auto things = size_t(std::ranges::count_if(node.Components(), draws)) + node.Children().size();
    const bool isWrapper = things == 1 && !node.Children().empty();
    return isWrapper ? IsGroup(*node.Children().front()) : things > 1;
}
}

bool ScenePainter::Draw(Scene& scene, Canvas& canvas, Scene* cover)
{
    if (std::exchange(_wasCovered, cover != nullptr) != (cover != nullptr))
        Refresh();
    if (_isUpToDate && !scene.Root().HasChanged() && !(cover && cover->Root().HasChanged()))
        return false;
    if (!std::exchange(_isUpToDate, true))
        canvas.Refresh();
    ++_frameNumber;
    canvas.Begin(scene.Root().Size());
    DrawLayers(scene, canvas);
    if (cover)
        DrawLayers(*cover, canvas);
    const bool isNew = canvas.Finish();
    TrimCache();
    if (cover)
        ClearChanged(cover->Root());
    ClearChanged(scene.Root());
    return isNew;
}

void ScenePainter::TrimCache()
{
    constexpr int64_t maxUnusedPixels = 5'000'000;
    // Counted in frames that were drawn: two seconds while something moves.
    constexpr int longestWait = 120;
    std::erase_if(
        _cache,
        [&](const auto& entry)
        {
            const CachedPicture& cached = entry.second;
            const bool isGone = !cached.Owner || !cached.Owner->IsCachedAsPicture() || cached.Owner->HasChanged();
            return cached.LastUsedFrame < _frameNumber && (isGone || cached.LastUsedFrame < _frameNumber - longestWait);
        });
    TrimUnused(_cache, _frameNumber, maxUnusedPixels);
}

void ScenePainter::HandleDeviceLoss()
{
    _cache.clear();
    _isUpToDate = false;
}

void ScenePainter::DrawLayers(Scene& scene, Canvas& canvas)
{
    FindLayers(scene, _layers);
    for (Node* layer : _layers)
        DrawLayer(*layer, scene.Root(), canvas);
}

// Masks, opacities and the grey look of the nodes above a layer apply to it as well.
void ScenePainter::DrawLayer(Node& layer, Node& from, Canvas& canvas)
{
    if (&from == &layer)
        return DrawNode(layer, canvas);
    const Canvas::PenScope scope(canvas, from.ToParent(), from.Opacity(), from.IsGrey());
    if (from.IsMask())
        canvas.Clip(from.Area());
    Node* next = &layer;
    while (next->Parent() != &from)
        next = next->Parent();
    DrawLayer(layer, *next, canvas);
}

void ScenePainter::DrawNode(Node& node, Canvas& canvas)
{
    if (!node.IsActive() || node.Opacity() <= 0)
        return;
    const Canvas::PenScope scope(canvas, node.ToParent(), node.Opacity(), node.IsGrey());
    const bool isFading = node.Opacity() < 1 && IsGroup(node);
    const bool usesCache = isFading || (node.IsCachedAsPicture() && !_isDrawingIntoCache);
    // The cached picture is freed at once, so that those that replace it can reuse its memory.
    if (!usesCache && (node.IsCachedAsPicture() || node.HasChanged()))
        _cache.erase(&node);
    if (usesCache && !canvas.IsMeasuring())
        DrawCached(node, canvas);
    else
        DrawContent(node, canvas);
}

void ScenePainter::DrawCached(Node& node, Canvas& canvas)
{
    // Otherwise the cached picture could be a pixel off from its mask and its neighbours.
    canvas.SnapToPixel({node.Area().X, node.Area().Top()});
    const bool isLasting = node.Find<LastingScenery>() != nullptr;
    const auto [found, isNew] = _cache.try_emplace(isLasting ? nullptr : &node);
    CachedPicture& cached = found->second;
    cached.LastUsedFrame = _frameNumber;
    cached.Owner = isLasting ? nullptr : &node;
    const bool hasChanged = isLasting ? std::exchange(_lastingSize, node.Size()) != node.Size() : node.HasChanged();
    if (isNew || hasChanged || !canvas.CanReuse(cached.Picture))
    {
        const bool wasDrawingIntoCache =
            std::exchange(_isDrawingIntoCache, _isDrawingIntoCache || node.IsCachedAsPicture());
        const bool isTaken =
            canvas.TakeSnapshot(cached.Picture, node.IsCachedAsPicture(), [&] { DrawContent(node, canvas); });
        _isDrawingIntoCache = wasDrawingIntoCache;
        if (!isTaken)
        {
            _cache.erase(isLasting ? nullptr : &node);
            return DrawContent(node, canvas);
        }
    }
    canvas.DrawSnapshot(cached.Picture);
}

void ScenePainter::DrawContent(Node& node, Canvas& canvas)
{
    if (node.IsMask())
        canvas.Clip(node.Area());
    // True for a page beside the visible one, for example.
    if (canvas.IsFullyClipped())
        return;
    for (const auto& component : node.Components())
        if (component->IsEnabled() && component->Draws())
            Guarded("Draw", [&] { component->Draw(canvas); });
    for (const auto& child : node.Children())
        if (!child->OwnLayer())
            DrawNode(*child, canvas);
}
