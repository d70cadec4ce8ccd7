#include "engine/drawing/pictures/Pictures.h"

#include "base/log/ExceptionLog.h"

#include <array>
#include <fstream>
#include <sstream>

Pictures::Pictures(std::filesystem::path folder) : _folder(std::move(folder))
{
    std::ifstream index(_folder / "pictures.txt");
    if (!index)
        ExceptionLog::Write("Pictures", "there is no pictures.txt in " + _folder.string());
    for (std::string line; std::getline(index, line);)
    {
        std::istringstream fields(line);
        Picture picture;
        Insets& corners = picture.Corners;
        Insets& margins = picture.OuterMargins;
        Vec2 size;
        fields >> picture.Name >> size.X >> size.Y;
        fields >> corners.Left >> corners.Top >> corners.Right >> corners.Bottom;
        fields >> margins.Left >> margins.Top >> margins.Right >> margins.Bottom;
        if (!fields)
            continue;
        picture.Size = {size.X - margins.Left - margins.Right, size.Y - margins.Top - margins.Bottom};
        for (std::string scale; fields >> scale;)
            picture.Files.push_back({scale, std::stof(scale)});
        const std::string name = picture.Name;
        _pictures.emplace(name, std::move(picture));
    }
}

const Picture& Pictures::Get(std::string_view name)
{
    const auto found = _pictures.find(name);
    if (found != _pictures.end())
        return found->second;
    ExceptionLog::Write("Pictures", "missing picture " + std::string(name));
    Picture placeholder;
    placeholder.Name = name;
    placeholder.IsMissing = true;
    return _pictures.emplace(name, std::move(placeholder)).first->second;
}

const Picture& Pictures::GetMasked(const std::string& name, const std::string& mask)
{
    const std::string key = name + " through " + mask;
    if (const auto found = _pictures.find(key); found != _pictures.end())
        return found->second;
    Picture picture = Get(name);
    picture.Mask = &Get(mask);
    return _pictures.emplace(key, std::move(picture)).first->second;
}

bool Pictures::Has(std::string_view name) const
{
    const auto found = _pictures.find(name);
    return found != _pictures.end() && !found->second.IsMissing;
}

bool Pictures::Add(const std::string& name, const std::filesystem::path& file)
{
    // In a PNG file, width and height come after the signature and the name of the first chunk.
    std::array<unsigned char, 24> header{};
    std::ifstream(file, std::ios::binary).read(reinterpret_cast<char*>(header.data()), header.size());
    const auto number = [&](size_t at)
    { return header[at] << 24 | header[at + 1] << 16 | header[at + 2] << 8 | header[at + 3]; };
    const Vec2 size{float(number(16)), float(number(20))};
    // More than any phone can show; such a picture from outside would only fill the memory.
    constexpr float largest = 4096;
    const bool isUsable = std::min(size.X, size.Y) > 0 && std::max(size.X, size.Y) <= largest;
    if (std::string_view(reinterpret_cast<const char*>(header.data()), 4) != "\x89PNG" || !isUsable)
        return false;
    Picture picture;
    picture.Name = name;
    picture.Size = size;
    picture.Files = {{"1", 1}};
    picture.Path = file;
    _pictures.insert_or_assign(name, std::move(picture));
    return true;
}

std::filesystem::path Pictures::PathOf(const Picture& picture, const PictureFile& file) const
{
    if (!picture.Path.empty())
        return picture.Path;
    return _folder / "pictures" / (picture.Name + "@" + file.Name + ".pixels");
}
