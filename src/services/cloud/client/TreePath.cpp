#include "services/cloud/client/TreePath.h"

#include "base/text/Split.h"

#include <algorithm>
#include <span>

namespace
{
// The documents are R/!Settings, R/week/!Meta, R/week/Users/id and R/week/Rooms/league/room. The cloud refuses all
// others.
size_t CountRecordNames(const std::vector<std::string>& names)
{
    if (names.size() <= 2 || names[1] == "!Settings")
        return 2;
    return names[2] == "!Meta" ? 3 : names[2] == "Users" ? 4 : 5;
}

Json WithMember(const Json* node, std::span<const std::string> names, const Json& value)
{
    if (names.empty())
        return value;
    Json changed = node && node->IsObject() ? *node : Json::Object();
    changed.Set(names[0], WithMember(changed.Find(names[0]), names.subspan(1), value));
    return changed;
}
}

TreePath::TreePath(std::string_view path) : Document("tree")
{
    const std::vector<std::string> names = Split(path, "/");
    for (size_t i = 0; i < names.size(); ++i)
    {
        if (i < CountRecordNames(names))
            Document += "/" + names[i];
        else
            Members.push_back(names[i]);
    }
}

std::string TreePath::DottedMembers() const
{
    std::string text;
    for (const std::string& name : Members)
        text += (text.empty() ? "" : ".") + name;
    return text;
}

bool TreePath::Contains(const TreePath& other) const
{
    return Document == other.Document && Members.size() <= other.Members.size() &&
           std::equal(Members.begin(), Members.end(), other.Members.begin());
}

std::optional<Json> TreePath::ValueIn(const std::optional<Json>& record) const
{
    const Json* node = record ? &*record : nullptr;
    for (const std::string& name : Members)
        node = node ? node->Find(name) : nullptr;
    return node && !node->IsNull() ? std::optional(*node) : std::nullopt;
}

std::optional<Json> TreePath::WithValue(const std::optional<Json>& record, const std::optional<Json>& value) const
{
    return Members.empty() ? value : WithMember(record ? &*record : nullptr, Members, value.value_or(Json()));
}
