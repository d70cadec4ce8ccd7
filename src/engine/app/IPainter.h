#pragma once

class Scene;

// Shows a scene to the player.
class IPainter
{
public:
    virtual ~IPainter() = default;

    // Draws the scene when something in it has changed; the picture can be read until Present. The cover, if there
    // is one, lies over all of it.
    virtual void Draw(Scene& scene, Scene* cover) = 0;
    virtual void Present() = 0;
};
