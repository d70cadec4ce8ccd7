#pragma once

#include "base/dates/DateTime.h"
#include "base/events/Callback.h"
#include "engine/nodes/Component.h"

class AppAnalytics;
class Chip;
class FirestoreTeamsController;
class LocalizationUtils;
class SoundManager;

// A round button with the item, and a note on its lower edge.
class ChatHelpRequestButtonView : public Component
{
public:
    explicit ChatHelpRequestButtonView(Chip& note);

    void Setup(const std::string& sprite);
    void UpdateAvailability(bool isAvailable);
    void UpdateText(const std::string& text);

private:
    Ref<Chip> _note;
    std::optional<bool> _isAvailable;
    std::string _text;
};

// Asks the team for help, or shows how long the player has to wait before the next request.
class ChatHelpRequestButtonController : public Component
{
public:
    static ChatHelpRequestButtonController& Build(Node& parent, const Place& place);

    void MySetup(DateTime lastRequestTimeUTC, bool hasActiveRequest, Callback<> onClickAction);
    void MyReset() { _onClickAction = {}; }
    bool IsButtonAvailable() const { return TimeLeft().Ticks < 0; }
    void OnUpdate(float) override { UpdateView(); }

private:
    TimeSpan TimeLeft() const;
    void UpdateView();
    void OnButtonClick();

    Service<FirestoreTeamsController> _teams;
    Service<LocalizationUtils> _texts;
    Service<SoundManager> _soundManager;
    Service<AppAnalytics> _analytics;
    Ref<ChatHelpRequestButtonView> _view;
    DateTime _lastRequestTimeUTC;
    bool _hasActiveRequest = false;
    Callback<> _onClickAction;
};
