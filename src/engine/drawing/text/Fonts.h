#pragma once

#include "engine/drawing/text/FontWeight.h"

#include <array>
#include <filesystem>
#include <memory>
#include <SDL2/SDL_ttf.h>
#include <string>
#include <string_view>
#include <unordered_map>

// A rendered word, white on transparent, and where its baseline starts within the surface.
struct WordPixels
{
    struct Free
    {
        void operator()(SDL_Surface* surface) const;
    };
    std::unique_ptr<SDL_Surface, Free> Surface;
    int OriginX = 0;
    int Baseline = 0;
};

// Measures and draws words in the typeface of the game. Measuring needs no window and fits every size.
class Fonts
{
public:
    // A missing file is logged; another weight takes its place.
    explicit Fonts(const std::filesystem::path& folder);
    ~Fonts();

    // Letters that the typeface lacks would appear as empty boxes.
    bool CanDraw(char32_t letter) const;

    // The distance from the start of the word to where the next letter would start, for letters of size 1.
    float Width(FontWeight weight, std::string_view word);

    // The outline is the width of a rim around the letters, in pixels; 0 draws the letters alone.
    WordPixels Draw(FontWeight weight, float pixels, int outline, const std::string& word);

private:
    struct CloseFont
    {
        void operator()(TTF_Font* font) const;
    };
    using Font = std::unique_ptr<TTF_Font, CloseFont>;

    struct Hash
    {
        using is_transparent = void;
        size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
    };

    // Each use has its own font object, because changing the size or the outline of a font clears its cache of letters.
    struct Face
    {
        std::string File;
        Font Measured;
        Font Drawn;
        Font Outlined;
        std::unordered_map<std::string, float, Hash, std::equal_to<>> Widths;
    };

    Font Open(const std::string& file) const;

    std::array<Face, 3> _faces;
};
