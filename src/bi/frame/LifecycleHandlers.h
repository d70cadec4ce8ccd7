#pragma once

// The moments of the client's life cycle. A class may handle any of the three.
namespace Bi
{
class IPauseHandler
{
public:
    virtual ~IPauseHandler() = default;
    virtual void OnPause() = 0;
};

class IResumeHandler
{
public:
    virtual ~IResumeHandler() = default;
    virtual void OnResume() = 0;
};

class IQuitHandler
{
public:
    virtual ~IQuitHandler() = default;
    virtual void OnQuit() = 0;
};
}
