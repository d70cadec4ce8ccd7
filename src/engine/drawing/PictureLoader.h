#pragma once

#include "engine/drawing/Pictures.h"

#include <condition_variable>
#include <cstdint>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

// Which pixels of a picture are used: the file of one of its scales, halved some times for small windows.
struct PictureSize
{
    int File = 0;
    int Halvings = 0;

    // The smallest one that still looks sharp at that many pixels a canvas unit.
    static PictureSize For(const Picture& picture, float scale);
    auto operator<=>(const PictureSize&) const = default;
};

// What a texture is made of: red, green, blue, each multiplied by the alpha that follows. Light edges stay light
// when such pixels are mixed.
struct PicturePixels
{
    int Width = 0;
    int Height = 0;
    // Pixels for each canvas unit.
    float Scale = 1;
    bool IsOpaque = false;
    std::vector<uint32_t> Values;
};

// Reads pictures from their files, those that will soon be needed in a thread of its own.
class PictureLoader
{
public:
    explicit PictureLoader(const Pictures& pictures) : _pictures(pictures) {}
    ~PictureLoader();

    // Begins to read them, in this order, for a window with that many pixels a canvas unit.
    void Prepare(const std::vector<const Picture*>& pictures, float scale);

    // Answers at once when the picture is prepared, else after reading it. A broken file gives a placeholder.
    PicturePixels Take(const Picture& picture, PictureSize size);

private:
    using Key = std::pair<const Picture*, PictureSize>;

    void ReadAll();
    PicturePixels Read(const Picture& picture, PictureSize size) const;

    const Pictures& _pictures;
    std::mutex _mutex;
    std::condition_variable _isRead;
    std::vector<Key> _waiting;
    const Key* _current = nullptr;
    std::map<Key, PicturePixels> _prepared;
    std::thread _thread;
    bool _isClosing = false;
};
