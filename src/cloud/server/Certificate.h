#pragma once

#include <filesystem>
#include <string>
#include <string_view>

// The certificate with which a server proves its identity, and its private key. Both are PEM.
struct Certificate
{
    // Who issues the certificates that servers make for themselves. A game that does not know a server's key still sees
    // by this name that it is one of its servers.
    static constexpr std::string_view Issuer = "Tessarine Cove";

    std::string Text;
    std::string Key;

    // Throws with a message for the operator when a file cannot be read or the two do not belong together.
    static Certificate Read(const std::filesystem::path& certificate, const std::filesystem::path& key);
    // The server's own certificate, created at the first start and readable only by its owner.
    static Certificate LoadOrCreate(const std::filesystem::path& folder);

    // The SHA-256 of the public key in hex. A game that was given this pin accepts no other server.
    std::string Pin() const;
};
