#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyTimeZone.h"
#include "engine/journeys/PlayerGroup.h"

#include <cmath>

JourneyPlayer::JourneyPlayer(IJourneyWorld& world, JourneyPlayer* other)
    : _world(world),
      _playerGroup(other ? other->_playerGroup : std::make_shared<PlayerGroup>())
{
    if (!other)
        SetProcessTimeZone("UTC");
    _playerGroup->Players.push_back(this);
    _date = ManualClock().UtcTicks();
    MakeCurrent();
}

JourneyPlayer::~JourneyPlayer()
{
    Kill();
    std::erase(_playerGroup->Players, this);
    if (_playerGroup->Current == this && !_playerGroup->Players.empty())
        _playerGroup->Players.front()->MakeCurrent();
}

void JourneyPlayer::MakeCurrent()
{
    _playerGroup->Current = this;
    TakeTurn();
}

void JourneyPlayer::TakeTurn()
{
    _playerGroup->GiveTurn(_queues, _tweens);
}

void JourneyPlayer::RunFrame()
{
    ReportTimeToWorld();
    _playerGroup->Players.front()->_world.OnFrame();
    for (JourneyPlayer* player : _playerGroup->Players)
        player->StepOwnGame();
    _playerGroup->Current->TakeTurn();
    ReportTimeToWorld();
}

void JourneyPlayer::StepOwnGame()
{
    constexpr double seconds = 1. / FramesPerSecond;
    TakeTurn();
    if (_isPaused || !_app || _app->IsQuitRequested())
        PassOwnTime(seconds);
    else
        _app->Step(seconds);
    if (_recording)
        _recording->AddFrame(seconds);
    if (_app && _framesBetweenMoments > 0 && ++_frames % _framesBetweenMoments == 0)
        KeepMoment();
}

void JourneyPlayer::Run(double seconds)
{
    for (int i = 0; i < std::lround(seconds * FramesPerSecond); ++i)
        RunFrame();
}

void JourneyPlayer::PassTime(double seconds)
{
    for (JourneyPlayer* player : _playerGroup->Players)
        player->PassOwnTime(seconds);
    ReportTimeToWorld();
}

void JourneyPlayer::PassOwnTime(double seconds)
{
    if (_clock)
        _clock->Advance(seconds);
    else
        _date += std::llround(seconds * TimeSpan::TicksPerSecond);
}

// Reaches a later date by letting time pass, as if the player had waited.
void JourneyPlayer::SetDate(int64_t utcTicks)
{
    if (const double seconds = TimeSpan{utcTicks - TrueDate()}.TotalSeconds(); seconds > 0)
        PassTime(seconds);
    for (JourneyPlayer* player : _playerGroup->Players)
        player->SetOwnDate(utcTicks);
    ReportTimeToWorld();
}

void JourneyPlayer::SetClockError(double seconds)
{
    const int64_t now = TrueDate();
    _clockError = std::llround(seconds * TimeSpan::TicksPerSecond);
    SetOwnDate(now);
}

void JourneyPlayer::SetOwnDate(int64_t utcTicks)
{
    _date = utcTicks + _clockError;
    if (_clock)
        _clock->SetUtcTicks(_date);
}

void JourneyPlayer::ReportTimeToWorld() const
{
    const JourneyPlayer& first = *_playerGroup->Players.front();
    first._world.OnTime(first.TrueDate());
}
