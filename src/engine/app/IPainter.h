#pragma once

class Scene;

// Shows a scene to the player.
class IPainter
{
public:
    virtual ~IPainter() = default;

    // Draws the scene when something in it has changed; the picture can be read until Present.
    virtual void Draw(Scene& scene) = 0;
    virtual void Present() = 0;
};
