#include "engine/drawing/GlRenderer.h"
#include "engine/drawing/processor/PixelRenderer.h"

#include "base/random/Random.h"

#include <gtest/gtest.h>
#include <SDL2/SDL.h>

namespace
{
constexpr int Side = 200;

std::vector<SDL_Vertex> Shape(Random& random, bool isTurned, bool isShaded)
{
    const auto number = [&](int from, int to) { return float(random.Range(from * 16, to * 16)) / 16 + 0.03f; };
    const SDL_FPoint middle{number(0, Side), number(0, Side)};
    const SDL_FPoint half{number(4, 60), number(4, 60)};
    const float angle = isTurned ? number(0, 6) : 0;
    std::vector<SDL_Vertex> corners;
    SDL_Color color{};
    for (int i = 0; i < 4; ++i)
    {
        if (i == 0 || isShaded)
        {
            const auto alpha = Uint8(random.Range(1, 5) * 63 + 3);
            color = {Uint8(alpha / 2), alpha, Uint8(alpha / 3), alpha};
        }
        const float x = i % 2 ? half.x : -half.x;
        const float y = i / 2 ? half.y : -half.y;
        corners.push_back(
            {{middle.x + x * std::cos(angle) - y * std::sin(angle),
              middle.y + x * std::sin(angle) + y * std::cos(angle)},
             color,
             {float(i % 2), float(i / 2)}});
    }
    return corners;
}

// Boxes, turned and shaded shapes, with and without a picture, over each other and partly cut off.
std::vector<uint32_t> DrawShapes(Renderer& renderer)
{
    const auto picture = renderer.MakeTexture(48, 32);
    std::vector<uint32_t> pixels;
    for (int y = 0; y < 32; ++y)
        for (int x = 0; x < 48; ++x)
            pixels.push_back(uint32_t(x * 5) * 0x01000000 + uint32_t(x * 5 * y / 32) * 0x010001 + uint32_t(x) * 0x0100);
    picture->Update({0, 0, 48, 32}, pixels.data());
    picture->IsSmooth = true;
    const auto page = renderer.MakeTexture(Side, Side);
    Random random(7);
    const std::vector<int> indices{0, 1, 2, 1, 3, 2};
    for (Texture* target : {page.get(), static_cast<Texture*>(nullptr)})
    {
        renderer.SetTarget(target);
        renderer.Clear({0, 0, 0, Uint8(target ? 0 : 255)});
        for (int i = 0; i < 60; ++i)
        {
            renderer.SetClip({i, 0, Side - 2 * i, Side - i});
            const bool isShaded = i % 5 == 4;
            renderer.Draw(
                i % 3 && !isShaded ? picture.get() : nullptr, Shape(random, i % 2, isShaded), indices, i % 9 == 0);
        }
    }
    renderer.SetClip({0, 0, Side, Side});
    const SDL_Color half{128, 128, 128, 128};
    const std::vector<SDL_Vertex> whole{
        {{0, 0}, half, {0, 0}}, {{Side, 0}, half, {1, 0}}, {{0, Side}, half, {0, 1}}, {{Side, Side}, half, {1, 1}}};
    renderer.Draw(page.get(), whole, indices, false);
    return renderer.ReadPixels({0, 0, Side, Side});
}
}

TEST(RenderersTest, TheProcessorDrawsWhatAGraphicsCardDraws)
{
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_VIDEO), 0);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_Window* const window = SDL_CreateWindow("test", 0, 0, Side, Side, SDL_WINDOW_OPENGL);
    const SDL_GLContext context = SDL_GL_CreateContext(window);
    ASSERT_TRUE(context) << SDL_GetError();
    const std::vector<uint32_t> card = [&]
    {
        GlRenderer renderer(*window, context);
        return DrawShapes(renderer);
    }();
    PixelRenderer processor(*window);
    const std::vector<uint32_t> own = DrawShapes(processor);
    int others = 0;
    for (size_t i = 0; i < own.size(); ++i)
        for (int shift = 0; shift < 24; shift += 8)
            others += std::abs(int(own[i] >> shift & 255) - int(card[i] >> shift & 255)) > 4;
    // Edges that run through the middle of a pixel may fall to either side.
    EXPECT_LT(others, int(own.size()) / 500);
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}
