#include "engine/drawing/text/Fonts.h"

#include "base/files/WholeFile.h"
#include "base/log/ExceptionLog.h"
#include "base/text/Letters.h"

#include <algorithm>
#include <cmath>
#include <utf8proc.h>

namespace
{
// Large enough that rounding to whole pixels does not matter.
constexpr int MeasuredSize = 1000;

std::string ReadFont(const std::filesystem::path& path)
{
    std::optional<std::string> file = ReadWholeFile(path);
    if (!file)
        ExceptionLog::Write("Fonts", "missing font " + path.string());
    return std::move(file).value_or("");
}

int PixelWidth(TTF_Font* font, const std::string& text)
{
    int width = 0;
    TTF_SizeUTF8(font, text.c_str(), &width, nullptr);
    return width;
}
}

void WordPixels::Free::operator()(SDL_Surface* surface) const
{
    SDL_FreeSurface(surface);
}

void Fonts::CloseFont::operator()(TTF_Font* font) const
{
    TTF_CloseFont(font);
}

Fonts::Fonts(const std::filesystem::path& folder) : _emojiFile(folder / "TwemojiMozilla.ttf")
{
    TTF_Init();
    constexpr std::array names{"Nunito_700Bold.ttf", "Nunito_800ExtraBold.ttf", "Nunito_900Black.ttf"};
    const std::string* present = nullptr;
    for (size_t i = 0; i < names.size(); ++i)
    {
        _faces[i].File = ReadFont(folder / names[i]);
        if (!_faces[i].File.empty())
            present = &_faces[i].File;
    }
    for (Face& face : _faces)
    {
        if (face.File.empty() && present)
            face.File = *present;
        Open(face);
    }
}

Fonts::~Fonts()
{
    _faces = {};
    _emoji.reset();
    TTF_Quit();
}

Fonts::Font Fonts::Open(const std::string& file) const
{
    if (file.empty())
        return nullptr;
    Font font(TTF_OpenFontRW(SDL_RWFromConstMem(file.data(), int(file.size())), 1, 9));
    if (font)
        TTF_SetFontHinting(font.get(), TTF_HINTING_LIGHT_SUBPIXEL);
    else
        ExceptionLog::Write("Fonts", TTF_GetError());
    return font;
}

void Fonts::Open(Face& face) const
{
    face.Measured = Open(face.File);
    face.Drawn = Open(face.File);
    if (!face.Measured)
        return;
    TTF_SetFontSize(face.Measured.get(), MeasuredSize);
    TTF_SetFontHinting(face.Measured.get(), TTF_HINTING_NONE);
}

bool Fonts::CanDraw(char32_t letter)
{
    return HasLetter(letter) || HasEmoji(letter);
}

bool Fonts::IsEmoji(std::string_view word)
{
    if (word.empty())
        return false;
    // 1️⃣ and ©️ begin with letters, which a selector turns into emoji.
    constexpr std::string_view selector = "\uFE0F";
    const char32_t first = TakeLetter(word);
    return (word.starts_with(selector) || !HasLetter(first)) && HasEmoji(first);
}

bool Fonts::HasEmoji(char32_t letter)
{
    if (!_emoji)
    {
        _emoji.emplace().File = ReadFont(_emojiFile);
        Open(*_emoji);
    }
    return _emoji->Measured && TTF_GlyphIsProvided32(_emoji->Measured.get(), letter) != 0;
}

bool Fonts::HasLetter(char32_t letter) const
{
    return std::ranges::any_of(
        _faces, [letter](const Face& face)
        { return !face.Measured || TTF_GlyphIsProvided32(face.Measured.get(), letter) != 0; });
}

float Fonts::Width(FontWeight weight, std::string_view word)
{
    Face& face = _faces.at(size_t(weight));
    if (const auto found = face.Widths.find(word); found != face.Widths.end())
        return found->second;
    if (!face.Measured)
        return 0.6f * float(word.size());
    // Counters and countdowns go through many words; none of them is worth keeping for ever.
    if (face.Widths.size() > 5000)
        face.Widths.clear();
    // Blanks on both sides keep overhanging letters out of the measure.
    const std::string text(word);
    const bool isEmoji = IsEmoji(word);
    TTF_Font* font = (isEmoji ? *_emoji : face).Measured.get();
    const int width = PixelWidth(font, " " + text + " ") - PixelWidth(font, "  ");
    // Flags and families fill their squares, and would grow together.
    const float gap = isEmoji ? 0.08f : 0;
    return face.Widths[text] = float(width) / MeasuredSize + gap;
}

WordPixels Fonts::Draw(FontWeight weight, float pixels, int outline, const std::string& word)
{
    const bool isEmoji = IsEmoji(word);
    Face& face = isEmoji ? *_emoji : _faces.at(size_t(weight));
    if (outline && !face.Outlined)
        face.Outlined = Open(face.File);
    TTF_Font* font = outline ? face.Outlined.get() : face.Drawn.get();
    if (!font)
        return {};
    // At nine points, eight dots per inch make one pixel, so sizes can change in steps of an eighth of a pixel.
    const auto dots = unsigned(std::max(1.f, std::round(pixels * 8)));
    TTF_SetFontSizeDPI(font, 9, dots, dots);
    if (TTF_GetFontOutline(font) != outline)
        TTF_SetFontOutline(font, outline);

    WordPixels result{.IsEmoji = isEmoji};
    result.Surface.reset(TTF_RenderUTF8_Blended(font, word.c_str(), {255, 255, 255, 255}));
    if (!result.Surface)
        return {};
    // If the first letter extends to the left of its origin, the surface starts at its leftmost pixel.
    utf8proc_int32_t letter = 0;
    utf8proc_iterate(reinterpret_cast<const utf8proc_uint8_t*>(word.data()), utf8proc_ssize_t(word.size()), &letter);
    int left = 0;
    TTF_GlyphMetrics32(font, Uint32(letter), &left, nullptr, nullptr, nullptr, nullptr);
    result.OriginX = std::max(0, -left) + outline;
    result.Baseline = TTF_FontAscent(font) - outline;
    return result;
}
