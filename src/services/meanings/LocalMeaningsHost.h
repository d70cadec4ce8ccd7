#pragma once

#include "services/web/HttpClient.h"

#include <string_view>

class TextResources;

// Stands in for the file server of word meanings: it answers English words from a dictionary of this machine.
class LocalMeaningsHost : public Object
{
public:
    // Used in place of a server's address.
    static constexpr const char* Address = "local:{lang}/{word}";

    explicit LocalMeaningsHost(const TextResources& texts) : _texts(texts) {}

    bool Serves(std::string_view language) const;
    // Returns the file for a word in lower case, or status 404.
    HttpResponse Answer(std::string_view language, const std::string& word) const;

private:
    const TextResources& _texts;
};
