#pragma once

#include <filesystem>
#include <string>

// What a server shows to prove who it is; both texts are PEM.
struct Certificate
{
    std::string Text;
    std::string Key;

    // Fails with a sentence when a file cannot be read, or the two do not belong together.
    static Certificate Read(const std::filesystem::path& certificate, const std::filesystem::path& key);
    // The server's own, made at its first start and readable by its owner only.
    static Certificate OwnIn(const std::filesystem::path& folder);

    // The SHA-256 of the public key in hex. A game that is told it accepts no other server.
    std::string Pin() const;
};
