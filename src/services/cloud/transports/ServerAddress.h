#pragma once

#include <string>

// What a player types to join a server: "https://HOST:PORT/#KEY".
struct ServerAddress
{
    // Throws an error with a message for the player if the text is not such an address, or if it uses "http://" for
    // another machine.
    static ServerAddress Parse(const std::string& text);
    // What Parse understands.
    std::string ToText() const { return Url + (Key.empty() ? "" : "/#" + Key); }

    // "https://HOST:PORT", without a slash at its end.
    std::string Url;
    // The SHA-256 of the server's public key in hex. Without it the certificate is checked in the usual way.
    std::string Key;
    bool IsOnThisMachine = false;
};
