#pragma once

#include <filesystem>

// Resizes a PNG file in place, which removes its alpha channel. Throws when the file cannot be read or written.
void ResizePictureFile(const std::filesystem::path& file, int width, int height);
