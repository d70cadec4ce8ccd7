#include "base/files/TemporaryFolder.h"
#include "base/random/Random.h"
#include "engine/drawing/Boxes.h"
#include "engine/drawing/GraphicsCard.h"
#include "engine/drawing/Renderer.h"
#include "engine/drawing/Window.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <gtest/gtest.h>
#include <SDL2/SDL.h>

namespace
{
struct Shown
{
    int At(int x, int y, int channel) const
    {
        return int(Pixels[size_t((y + 1) * (Size.x + 2) + x + 1)] >> 8 * channel & 255);
    }

    SDL_Point Size;
    // Includes a border of one pixel outside the window.
    std::vector<uint32_t> Pixels;
};

// Counts the pixels that differ by more than rounding. A rotated edge may cross the middle of a pixel and fall to
// either side; then it is enough that a neighbouring pixel looks the same.
int CountOthers(const Shown& a, const Shown& b, bool isTurned)
{
    // Mesa rounds differently on ARM.
    constexpr int rounding = 3;
    const int reach = isTurned ? 1 : 0;
    int others = 0;
    for (int y = 0; y < a.Size.y; ++y)
        for (int x = 0; x < a.Size.x; ++x)
            for (int channel = 0; channel < 3; ++channel)
            {
                int lowest = 255;
                int highest = 0;
                for (int v = std::max(0, y - reach); v <= std::min(a.Size.y - 1, y + reach); ++v)
                    for (int u = std::max(0, x - reach); u <= std::min(a.Size.x - 1, x + reach); ++u)
                    {
                        lowest = std::min(lowest, b.At(u, v, channel));
                        highest = std::max(highest, b.At(u, v, channel));
                    }
                const int value = a.At(x, y, channel);
                others += value < lowest - rounding || value > highest + rounding;
            }
    return others;
}

SDL_Color AnyColor(Random& random)
{
    const int alpha = random.Range(0, 3) ? random.Range(0, 256) : 255;
    const auto part = [&] { return Uint8(random.Range(0, alpha + 1)); };
    if (random.Range(0, 2))
        return {Uint8(alpha), Uint8(alpha), Uint8(alpha), Uint8(alpha)};
    return {part(), part(), part(), Uint8(alpha)};
}

std::unique_ptr<Texture> AnyTexture(Renderer& renderer, Random& random)
{
    constexpr SDL_Point sizes[] = {{1, 1}, {1, 40}, {48, 32}, {7, 3}, {300, 2}};
    const SDL_Point size = sizes[random.Range(0, 5)];
    const SDL_Color from = AnyColor(random);
    PixelValues pixels;
    for (int y = 0; y < size.y; ++y)
        for (int x = 0; x < size.x; ++x)
        {
            const auto shade = [&](Uint8 part)
            { return uint32_t(part) * uint32_t(x + y + 1) / uint32_t(size.x + size.y); };
            pixels.push_back(shade(from.r) | shade(from.g) << 8 | shade(from.b) << 16 | shade(from.a) << 24);
        }
    return renderer.MakeTexture(size.x, size.y, std::move(pixels));
}

// Draws something scaled, mirrored and partly outside. Unless it is rotated, its edges never cross the middle of a
// pixel.
void DrawAnything(Renderer& renderer, Random& random, Texture* texture, SDL_Point size, bool isTurned)
{
    const auto number = [&](int from, int to) { return float(random.Range(from * 16, to * 16)) / 16 + 0.03f; };
    const SDL_FPoint middle{number(-10, size.x + 10), number(-10, size.y + 10)};
    const SDL_FPoint half{float(random.Range(-30, 90)), float(random.Range(random.Range(0, 4) ? 0 : -30, 60))};
    const float angle = isTurned ? number(0, 6) : 0;
    const bool isShaded = isTurned && !texture;
    const bool isPart = random.Range(0, 2);
    const SDL_FPoint from{isPart ? number(-1, 1) / 4 : 0, isPart ? number(-1, 1) / 4 : 0};
    const SDL_FPoint to{isPart ? number(2, 5) / 4 : 1, isPart ? number(2, 5) / 4 : 1};
    const SDL_Color color = AnyColor(random);
    Quad corners;
    for (size_t i = 0; i < 4; ++i)
    {
        const float x = i % 2 ? half.x : -half.x;
        const float y = i / 2 ? half.y : -half.y;
        corners[i] = {
            {middle.x + x * std::cos(angle) - y * std::sin(angle),
             middle.y + x * std::sin(angle) + y * std::cos(angle)},
            isShaded ? AnyColor(random) : color,
            {i % 2 ? to.x : from.x, i / 2 ? to.y : from.y}};
    }
    renderer.Draw(texture, corners, QuadIndices, random.Range(0, 8) == 0);
}

// Draws into a texture and into the window, with clips that may be outside or empty.
void DrawScene(Renderer& renderer, uint64_t seed, SDL_Point size, bool isTurned)
{
    Random random(seed);
    const auto page = renderer.MakeTexture(size.x, size.y);
    for (Texture* target : {page.get(), static_cast<Texture*>(nullptr)})
    {
        renderer.SetTarget(target);
        renderer.Clear({0, 0, 0, Uint8(target ? 0 : 255)});
        for (int i = 0; i < 12; ++i)
        {
            const auto texture = AnyTexture(renderer, random);
            if (i % 3 == 2)
                renderer.SetClip(
                    {random.Range(-20, size.x + 20), random.Range(-20, size.y + 20), random.Range(0, size.x),
                     random.Range(0, size.y)});
            if (i == 7)
                renderer.Clear(AnyColor(random));
            DrawAnything(renderer, random, i % 4 ? texture.get() : nullptr, size, isTurned && i % 2);
        }
    }
    renderer.SetTarget(nullptr);
    const SDL_Color half{128, 128, 128, 128};
    const SDL_FPoint end{float(size.x), float(size.y)};
    renderer.Draw(
        page.get(),
        Quad{{{{0, 0}, half, {0, 0}}, {{end.x, 0}, half, {1, 0}}, {{0, end.y}, half, {0, 1}}, {end, half, {1, 1}}}},
        QuadIndices, false);
}
}

TEST(RenderersTest, TheProcessorDrawsWhatAGraphicsCardDraws)
{
    constexpr int scenes = 12;
    const auto show = [](const char* driver, SDL_Point size)
    {
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, driver);
        const Window window("test", size.x, size.y, Window::Kind::Offscreen);
        SDL_ResetHint(SDL_HINT_RENDER_DRIVER);
        EXPECT_EQ(window.Renderer().KeepsWindowContent(), driver == std::string_view("software"));
        std::vector<Shown> pictures;
        for (int scene = 0; scene < scenes; ++scene)
        {
            DrawScene(window.Renderer(), uint64_t(scene), size, scene % 2);
            pictures.push_back({size, window.Renderer().ReadPixels({-1, -1, size.x + 2, size.y + 2})});
        }
        return pictures;
    };
    for (const SDL_Point size : {SDL_Point{120, 90}, {1, 1}, {61, 133}, {257, 3}})
    {
        const std::vector<Shown> card = show("opengles2", size);
        const std::vector<Shown> processor = show("software", size);
        for (int scene = 0; scene < scenes; ++scene)
            EXPECT_EQ(CountOthers(processor[size_t(scene)], card[size_t(scene)], scene % 2), 0)
                << size.x << " × " << size.y << ", scene " << scene;
    }
}

TEST(RenderersTest, NobodySeesTheWindowOfATest)
{
    // Many Wayland desktops set this for all programs.
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    const Window window("test", 8, 8, Window::Kind::Offscreen);
    unsetenv("SDL_VIDEODRIVER");
    EXPECT_STREQ(SDL_GetCurrentVideoDriver(), "offscreen");
}

TEST(RenderersTest, FindsACardThatDraws)
{
    const auto hasCard = [](const char* device, const char* driver)
    {
        const TemporaryFolder root;
        const auto card = root.Path() / "sys/class/drm" / device / "device";
        std::filesystem::create_directories(card);
        std::filesystem::create_symlink(std::filesystem::path("../../drivers") / driver, card / "driver");
        std::filesystem::create_directories(root.Path() / "dev/dri");
        std::ofstream(root.Path() / "dev/dri" / device);
        return HasGraphicsCard(root.Path());
    };
    EXPECT_TRUE(hasCard("renderD128", "i915"));
    EXPECT_FALSE(hasCard("renderD128", "virtio_gpu"));
    EXPECT_FALSE(hasCard("card0", "bochs-drm"));
    EXPECT_FALSE(HasGraphicsCard("/nowhere"));
}
