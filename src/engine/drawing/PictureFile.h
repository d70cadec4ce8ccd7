#pragma once

#include <filesystem>

// Stretches a PNG file to this size; it has no alpha then. Throws when it cannot.
void ResizePictureFile(const std::filesystem::path& file, int width, int height);
