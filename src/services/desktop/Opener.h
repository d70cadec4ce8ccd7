#pragma once

#include "base/objects/Object.h"

#include <string>

// Hands links to the browser or the mail program. The game neither waits for them nor hears whether there is one.
class IOpener
{
public:
    virtual ~IOpener() = default;

    // Only "https:", "http:" and "mailto:" are opened: other links could start any program. False for those.
    bool Open(const std::string& link);

protected:
    virtual void HandOver(const std::string& link) = 0;
};

class DesktopOpener : public Object, public IOpener
{
protected:
    void HandOver(const std::string& link) override;
};
