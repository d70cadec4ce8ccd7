#pragma once

#include "base/objects/Object.h"

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

// The texts that come with the game: levels, configuration documents, scripts, languages. They lie in one packed file
// that is read in place. A name may have slashes or backslashes and any extension: "Lua\\select" is "Lua/select.lua".
class TextResources : public Object
{
public:
    // Without any text; tests add their own.
    TextResources() = default;
    // Throws when the file is missing or broken.
    explicit TextResources(const std::filesystem::path& pack);
    ~TextResources() override;

    // An absent text is an error.
    std::string_view LoadText(std::string_view name) const;
    bool Exists(std::string_view name) const { return TryLoadText(name).data() != nullptr; }
    // If there is no such text, the data() of the result is null.
    std::string_view TryLoadText(std::string_view name) const;

    // Calls back once for every text at or below any of the addresses, with its name without folder.
    // Two texts of the same name are an error.
    void LoadByAddresses(
        const std::vector<std::string>& addresses,
        const std::function<void(const std::string& name, std::string_view text)>& onLoaded) const;

    // Adds a text, or replaces a packed one.
    void Set(std::string_view name, std::string text);

    static std::string Normalize(std::string_view name);

private:
    struct PackedText
    {
        std::string_view Name;
        std::string_view Text;
    };

    uint32_t NumberAt(size_t offset) const;
    std::string_view PartAt(size_t offset) const;
    PackedText Packed(size_t index) const;
    size_t FirstAtOrAfter(std::string_view name) const;

    std::string_view _pack;
    size_t _count = 0;
    std::map<std::string, std::string, std::less<>> _added;
};
