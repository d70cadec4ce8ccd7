#pragma once

#include "engine/drawing/text/FontWeight.h"

#include <array>
#include <filesystem>
#include <memory>
#include <optional>
#include <SDL2/SDL_ttf.h>
#include <string>
#include <string_view>
#include <unordered_map>

// A rendered word, white on transparent or an emoji, and where its baseline starts within the surface.
struct WordPixels
{
    struct Free
    {
        void operator()(SDL_Surface* surface) const;
    };
    std::unique_ptr<SDL_Surface, Free> Surface;
    int OriginX = 0;
    int Baseline = 0;
    bool IsEmoji = false;
};

// Measures and draws words in the typeface of the game, and emoji in one of their own. Measuring needs no window and
// fits every size.
class Fonts
{
public:
    // A missing file is logged; another weight takes its place.
    explicit Fonts(const std::filesystem::path& folder);
    ~Fonts();

    // Letters that both typefaces lack would appear as empty boxes.
    bool CanDraw(char32_t letter);
    // Whether this word is an emoji, which is drawn in its own colours. A word with letters must not contain any.
    bool IsEmoji(std::string_view word);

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
    void Open(Face& face) const;
    bool HasLetter(char32_t letter) const;
    bool HasEmoji(char32_t letter);

    std::array<Face, 3> _faces;
    std::filesystem::path _emojiFile;
    // Read when a text first needs it.
    std::optional<Face> _emoji;
};
