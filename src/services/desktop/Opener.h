#pragma once

#include "base/objects/Object.h"

#include <string>

// Opens links in the browser or the mail program. The game neither waits for them nor learns whether there is one.
class IOpener
{
public:
    virtual ~IOpener() = default;

    // Opens only "https:", "http:" and "mailto:", because other links could start any program. Returns false for those.
    bool Open(const std::string& link);

protected:
    virtual void HandOver(const std::string& link) = 0;
};

class DesktopOpener : public Object, public IOpener
{
protected:
    void HandOver(const std::string& link) override;
};
