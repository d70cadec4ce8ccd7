#pragma once

#include "game/account/statistics/ServerRequests.h"

#include <deque>

class Device;

// The client of an accounts server that keeps profiles and scores. No feature asks it, and no server of ours answers.
class ServerRequestManager : public Object
{
public:
    static constexpr const char* Version = "v1.0";
    std::string ServerUri;

    ServerRequestManager(HttpClient& web, PlayerSettings& player, const Device& device)
        : _web(web),
          _player(player),
          _device(device)
    {
    }

    // Session requests go one after the other, behind the creation of a profile when the player has none.
    void SendRequest(std::shared_ptr<BaseRequest> request);
    // At once, past the queue.
    Task<> DoRequest(std::shared_ptr<BaseRequest> request);

private:
    HttpRequest ToHttpRequest(const BaseRequest& request) const;
    Task<> SendNextRequest();
    void OnRequestComplete();

    HttpClient& _web;
    PlayerSettings& _player;
    const Device& _device;
    std::deque<std::shared_ptr<BaseRequest>> _sessionRequestsQueue;
    // The head of the queue, once it is under way.
    std::shared_ptr<BaseRequest> _sent;
};
