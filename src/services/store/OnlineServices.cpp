#include "services/store/OnlineServices.h"

#include "engine/frame/Wait.h"

Task<> LocalOnlineServices::Start(std::string /*environment*/)
{
    co_await Wait::NextFrame();
}
