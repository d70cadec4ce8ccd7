#pragma once

#include "engine/drawing/pictures/PictureTextures.h"
#include "engine/drawing/text/Fonts.h"

#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

// Where a rendered word is in its texture, and its offset from the start of its baseline, in pixels with y down.
struct WordTexture
{
    ::Texture* Texture = nullptr;
    int X = 0;
    int Y = 0;
    int Width = 0;
    int Height = 0;
    int Left = 0;
    int Top = 0;
    // White letters take any colour; emoji have their own.
    bool IsEmoji = false;
};

// Keeps every word that was drawn in a few large textures. Texts then cost no more than pictures, and a running counter
// creates no new textures.
class WordTextures
{
public:
    WordTextures(Renderer& renderer, Fonts& fonts) : _renderer(renderer), _fonts(fonts) {}

    const WordTexture& Get(FontWeight weight, float pixels, int outline, std::string_view word);

    // Call this between two frames. Drops all words when too many have accumulated, and returns whether it did.
    bool Trim();
    void Clear();

private:
    struct Key
    {
        // Weight, size and outline in one number.
        uint64_t Style;
        std::string Word;
    };
    struct KeyView
    {
        uint64_t Style;
        std::string_view Word;
    };
    struct Hash
    {
        using is_transparent = void;
        size_t operator()(const KeyView& key) const
        {
            return std::hash<std::string_view>()(key.Word) ^ key.Style * 0x9E3779B97F4A7C15;
        }
        size_t operator()(const Key& key) const { return (*this)(KeyView{key.Style, key.Word}); }
    };
    struct Equal
    {
        using is_transparent = void;
        template <class A, class B>
        bool operator()(const A& a, const B& b) const
        {
            return a.Style == b.Style && a.Word == b.Word;
        }
    };
    struct Page
    {
        std::unique_ptr<::Texture> Texture;
        int Width = 0;
        int Height = 0;
        // Words are placed in rows; this is where the next one goes.
        int X = 0;
        int Y = 0;
        int RowHeight = 0;
    };

    WordTexture ReserveSpace(int width, int height);

    Renderer& _renderer;
    Fonts& _fonts;
    std::vector<Page> _pages;
    std::unordered_map<Key, WordTexture, Hash, Equal> _words;
    std::vector<uint32_t> _pixels;
};
