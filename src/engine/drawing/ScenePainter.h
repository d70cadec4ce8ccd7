#pragma once

#include "engine/drawing/Canvas.h"
#include "engine/nodes/Scene.h"

#include <unordered_map>

// Draws a scene, and only what has to be drawn: nothing while nothing changes, still scenery from a texture.
class ScenePainter
{
public:
    // Answers whether there is a new picture. The caller then presents it. The cover lies over all layers of the scene.
    bool Draw(Scene& scene, Canvas& canvas, Scene* cover = nullptr);

    // The window was uncovered or resized: the next picture is drawn in any case.
    void Refresh() { _isFresh = false; }
    // The graphics card has lost its textures.
    void Forget();

private:
    struct Kept
    {
        int64_t Pixels() const
        {
            return Picture.Texture ? int64_t(Picture.Texture->Width) * Picture.Texture->Height : 0;
        }

        Snapshot Picture;
        Ref<Node> Owner;
        int LastUse = 0;
    };

    void DrawLayers(Scene& scene, Canvas& canvas);
    void DrawLayer(Node& layer, Node& from, Canvas& canvas);
    void DrawNode(Node& node, Canvas& canvas);
    void DrawKept(Node& node, Canvas& canvas);
    void DrawContent(Node& node, Canvas& canvas);
    // What is hidden keeps its picture for a while, and shows it again when it has not changed.
    void TrimKept();

    // Lasting scenery belongs to no node.
    std::unordered_map<const Node*, Kept> _kept;
    Vec2 _lastingSize;
    // Counts the pictures of the screen.
    int _now = 0;
    // Kept for its memory.
    std::vector<Node*> _layers;
    bool _isFresh = false;
    bool _wasCovered = false;
    // Within scenery that is being kept, further scenery is simply drawn.
    bool _isKeeping = false;
};
