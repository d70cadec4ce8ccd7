#pragma once

#include "base/json/Json.h"

#include <optional>

// A node in the tree of the tournament's data: the document that contains it, and its place inside that document.
struct TreePath
{
    explicit TreePath(std::string_view path);

    // Such as "Avatar.Id".
    std::string DottedMembers() const;
    // Whether the other node is this one or lies within it.
    bool Contains(const TreePath& other) const;

    std::optional<Json> ValueIn(const std::optional<Json>& record) const;
    // The record as it is after a write to this node.
    std::optional<Json> WithValue(const std::optional<Json>& record, const std::optional<Json>& value) const;

    std::string Document;
    // Empty for the whole record.
    std::vector<std::string> Members;
};
