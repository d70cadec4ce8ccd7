#include "engine/drawing/Pictures.h"

#include "base/log/ExceptionLog.h"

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
        Insets& room = picture.Room;
        Vec2 size;
        fields >> picture.Name >> size.X >> size.Y;
        fields >> corners.Left >> corners.Top >> corners.Right >> corners.Bottom;
        fields >> room.Left >> room.Top >> room.Right >> room.Bottom;
        if (!fields)
            continue;
        picture.Size = {size.X - room.Left - room.Right, size.Y - room.Top - room.Bottom};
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

bool Pictures::Has(std::string_view name) const
{
    const auto found = _pictures.find(name);
    return found != _pictures.end() && !found->second.IsMissing;
}

std::filesystem::path Pictures::PathOf(const Picture& picture, const PictureFile& file) const
{
    return _folder / "pictures" / (picture.Name + "@" + file.Name + ".png");
}
