#include "engine/drawing/Window.h"

#include "engine/drawing/GlRenderer.h"
#include "engine/drawing/GraphicsCard.h"
#include "engine/drawing/processor/PixelRenderer.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <SDL2/SDL.h>
#include <SDL2/SDL_image.h>
#include <stdexcept>
#include <string_view>
#include <utility>

namespace
{
// Below this no letter can be read.
constexpr int SmallestWidth = 270;
constexpr int SmallestHeight = 480;
// Counted twice, because the window is centred without its title bar.
constexpr int RoomForTitle = 2 * 40;

void DescribeOpenGl()
{
    // Everything is drawn from back to front, so no depth buffer is needed.
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    for (const SDL_GLattr channel : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE})
        SDL_GL_SetAttribute(channel, 8);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
}
}

Vec2 Window::FitToDisplay(Vec2 size)
{
    // The connection to the display stays for the window that follows.
    SDL_Rect room{};
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0 || SDL_GetDisplayUsableBounds(0, &room) != 0)
        return size;
    const float height = float(std::max(room.h - RoomForTitle, SmallestHeight));
    // On a large display it would look lost in its usual size.
    const float wanted = std::max(1.f, 0.75f * height / size.Y);
    const float scale = std::min({wanted, float(room.w) / size.X, height / size.Y});
    return {std::round(size.X * scale), std::round(size.Y * scale)};
}

Window::Window(const std::string& title, int width, int height, Kind kind) : _kind(kind)
{
    // SDL_VIDEODRIVER is only for windows that somebody sees.
    if (kind == Kind::Offscreen)
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        throw std::runtime_error(std::string("There is no display to open a window on: ") + SDL_GetError());

    const std::string_view driver = SDL_GetCurrentVideoDriver();
    // By default SDL copies the pixels into the window with OpenGL, which only Wayland and the bare console need.
    if (driver == "x11" || driver == "offscreen")
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    const auto open = [&](uint32_t flags)
    {
        const uint32_t shown = kind == Kind::Shown ? SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI : 0;
        return SDL_CreateWindow(
            title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, flags | shown);
    };
    const char* const forced = SDL_GetHint(SDL_HINT_RENDER_DRIVER);
    if (forced ? forced != std::string_view("software") : HasGraphicsCard())
    {
        DescribeOpenGl();
        _window = open(SDL_WINDOW_OPENGL);
        _renderer = _window ? GlRenderer::TryCreate(*_window, !forced) : nullptr;
        if (!_renderer)
            SDL_DestroyWindow(std::exchange(_window, nullptr));
    }
    if (!_renderer)
        _window = open(0);
    if (!_renderer && _window && SDL_GetWindowSurface(_window))
        _renderer = std::make_unique<PixelRenderer>(*_window);
    if (_window && kind == Kind::Shown)
        SDL_SetWindowMinimumSize(_window, std::min(width, SmallestWidth), std::min(height, SmallestHeight));
    if (_renderer)
        return;

    const std::string reason = std::string("There is no display to open a window on. ") + SDL_GetError();
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    throw std::runtime_error(reason);
}

Window::~Window()
{
    _renderer.reset();
    SDL_DestroyWindow(_window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::SetIcon(const std::filesystem::path& file)
{
    if (SDL_Surface* icon = IMG_Load(file.c_str()))
    {
        SDL_SetWindowIcon(_window, icon);
        SDL_FreeSurface(icon);
    }
}

void Window::Present()
{
    // Reading a pixel waits until the picture is finished. Otherwise, unfinished pictures would pile up for seconds.
    if (_kind == Kind::Offscreen)
        _renderer->ReadPixels({0, 0, 1, 1});
    else
        _renderer->Present();
}
