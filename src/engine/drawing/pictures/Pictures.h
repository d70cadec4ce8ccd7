#pragma once

#include "engine/drawing/pictures/Picture.h"

#include <filesystem>
#include <string_view>
#include <unordered_map>

// All pictures of the game by name. It knows their sizes without loading one of them.
class Pictures
{
public:
    // The folder holds "pictures.txt", the index that tools/make_pictures writes, and the files in "pictures".
    explicit Pictures(std::filesystem::path folder);

    // For a missing picture, returns a placeholder and logs the name once. The reference stays valid.
    const Picture& Get(std::string_view name);
    // The picture as it is seen through the alpha of another, which is stretched over it. Its texture is made once.
    const Picture& GetMasked(const std::string& name, const std::string& mask);
    bool Has(std::string_view name) const;
    // Makes a PNG file available under this name. Returns false if the file is no PNG file or is too large.
    bool Add(const std::string& name, const std::filesystem::path& file);
    std::filesystem::path PathOf(const Picture& picture, const PictureFile& file) const;

private:
    struct Hash
    {
        using is_transparent = void;
        size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
    };

    std::filesystem::path _folder;
    std::unordered_map<std::string, Picture, Hash, std::equal_to<>> _pictures;
};
