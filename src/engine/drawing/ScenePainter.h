#pragma once

#include "engine/drawing/Canvas.h"
#include "engine/nodes/Scene.h"

#include <unordered_map>

// Draws a scene, and only what has to be drawn: nothing while nothing changes. Nodes with SetCachedAsPicture are drawn
// from a texture.
class ScenePainter
{
public:
    // Returns whether there is a new picture, which the caller then presents. The cover is drawn on top of all layers
    // of the scene.
    bool Draw(Scene& scene, Canvas& canvas, Scene* cover = nullptr);

    // The window was uncovered or resized: the next picture is drawn in any case.
    void Refresh() { _isUpToDate = false; }
    // The graphics card has lost its textures.
    void HandleDeviceLoss();

private:
    struct CachedPicture
    {
        int64_t Pixels() const
        {
            return Picture.Texture ? int64_t(Picture.Texture->Width) * Picture.Texture->Height : 0;
        }

        Snapshot Picture;
        Ref<Node> Owner;
        int LastUsedFrame = 0;
    };

    void DrawLayers(Scene& scene, Canvas& canvas);
    void DrawLayer(Node& layer, Node& from, Canvas& canvas);
    void DrawNode(Node& node, Canvas& canvas);
    void DrawCached(Node& node, Canvas& canvas);
    void DrawContent(Node& node, Canvas& canvas);
    // Frees cached pictures. Those of hidden nodes stay for a while, in case they are shown again without a change.
    void TrimCache();

    // The key of lasting scenery is null, because it outlives its node.
    std::unordered_map<const Node*, CachedPicture> _cache;
    Vec2 _lastingSize;
    // The number of frames drawn so far.
    int _frameNumber = 0;
    // Kept only to reuse its memory.
    std::vector<Node*> _layers;
    bool _isUpToDate = false;
    bool _wasCovered = false;
    // Set while a node that is cached as a picture is drawn into its texture. Other such nodes inside it get no texture
    // of their own.
    bool _isDrawingIntoCache = false;
};
