#pragma once

#include "engine/app/IPainter.h"
#include "engine/drawing/ScenePainter.h"
#include "engine/drawing/Window.h"

// Shows scenes in a window.
class Screen : public IPainter
{
public:
    Screen(Window& window, PictureLoader& pictures, Fonts& fonts)
        : _window(window),
          _canvas(window.Renderer(), pictures, fonts)
    {
    }

    void Draw(Scene& scene, Scene* cover = nullptr) override;
    void Present() override;

    // Draws the scene as it is now and writes it as a PNG file.
    bool Save(Scene& scene, const std::filesystem::path& file, Scene* cover = nullptr);

    // The window was uncovered or resized.
    void Refresh() { _painter.Refresh(); }
    // The system reports "targets reset" or "device reset": textures are made again.
    void Restore();

private:
    Window& _window;
    Canvas _canvas;
    ScenePainter _painter;
    bool _hasNewPicture = false;
};
