#include "kit/sound/SoundManager.h"

#include "base/log/Dbg.h"
#include "kit/sound/SoundPlayerSettings.h"

namespace
{
// The shortest time between two ticks of a running counter, in seconds.
constexpr double RepeatDelay = 0.05;
}

SoundManager::SoundManager(
    Audio& audio, const Clocks& clocks, const SoundPlayerSettings& settings, AppLifeCycleController& lifeCycle)
    : _settings(settings),
      _lifeCycle(lifeCycle)
{
    using enum AudioName;
    for (const SoundRecord& sound : SoundTable())
        AddPlayer(audio, clocks, sound);
    // The music of the dive plays beside the main theme from the start. It is heard when its volume rises.
    _audioPlayers.at(DepthSecretsAmbient)->ZeroVolume();

    AddArray(
        ArrayAudioPlayerName::SelectCharacter, {SelectCharacter1, SelectCharacter2, SelectCharacter3, SelectCharacter4,
                                                SelectCharacter5, SelectCharacter6, SelectCharacter7});
    AddArray(ArrayAudioPlayerName::CollectCoin, {CoinCollect1, CoinCollect2, CoinCollect3, CoinCollect4, CoinCollect5});
    AddArray(ArrayAudioPlayerName::CollectHint, {HintCollect1, HintCollect2, HintCollect3, HintCollect4, HIntCollect5});
    AddArray(ArrayAudioPlayerName::AquariumStar, {AquariumStart1, AquariumStart2, AquariumStart3});
    AddArray(
        ArrayAudioPlayerName::RuvuvovodStarFinalScreen,
        {RuvuvovodStarFinalScreen1, RuvuvovodStarFinalScreen2, RuvuvovodStarFinalScreen3});
    AddArray(
        ArrayAudioPlayerName::RuvuvovodProgressStar,
        {RuvuvovodProgressStar1, RuvuvovodProgressStar2, RuvuvovodProgressStar3});
    _lifeCycle.AddLifeCycleItem(*this);
}

SoundManager::~SoundManager()
{
    _lifeCycle.RemoveLifeCycleItem(*this);
}

void SoundManager::AddPlayer(Audio& audio, const Clocks& clocks, const SoundRecord& sound)
{
    auto& player = _audioPlayers[sound.Name];
    switch (sound.Kind)
    {
    case SoundKind::Plain:
    case SoundKind::Looping:
        player = std::make_unique<SoundAudioPlayer>(audio, _settings, sound);
        break;
    case SoundKind::Separate:
        player = std::make_unique<SeparateAudioPlayer>(audio, _settings, sound);
        break;
    case SoundKind::Throttled:
        player = std::make_unique<WaitingRepeatAudioPlayer>(audio, _settings, sound, clocks, RepeatDelay);
        break;
    case SoundKind::Music:
        player = std::make_unique<MusicAudioPlayer>(audio, _settings, sound);
        break;
    }
}

void SoundManager::AddArray(ArrayAudioPlayerName name, std::vector<AudioName> names)
{
    _arrayAudioPlayers[name] = std::make_unique<ArrayAudioPlayer>(*this, std::move(names));
}

AudioPlayer* SoundManager::Find(AudioName name) const
{
    const auto found = _audioPlayers.find(name);
    if (found != _audioPlayers.end())
        return found->second.get();
    Dbg::LogError("[SoundManager] Can't find Audio Player with AudioName - " + EnumName(name) + ".");
    return nullptr;
}

void SoundManager::PlaySound(AudioName name)
{
    if (AudioPlayer* player = Find(name))
        player->Play();
}

void SoundManager::StopSound(AudioName name)
{
    if (AudioPlayer* player = Find(name))
        player->Stop();
}

Sequence SoundManager::PlaySound(AudioName name, float seconds, Ease ease)
{
    Sequence fade;
    if (_settings.IsSoundMuted)
        return fade;
    AudioPlayer& player = *_audioPlayers.at(name);
    fade.AppendCallback(
            &player,
            [](AudioPlayer& self)
            {
                self.ZeroVolume();
                self.Play();
            })
        .Append(player.UnMute(seconds, ease));
    return fade;
}

Sequence SoundManager::StopSound(AudioName name, float seconds, Ease ease)
{
    if (_settings.IsSoundMuted)
        return {};
    AudioPlayer& player = *_audioPlayers.at(name);
    return player.Mute(seconds, ease).OnComplete(&player, &AudioPlayer::Stop);
}

Sequence SoundManager::ChangeSound(const ChangeSoundData& change)
{
    Sequence fade;
    if (_settings.IsMusicMuted)
        return fade;
    // An unfinished change would still fade out the track that is now coming back.
    _musicChange.Kill();
    AudioPlayer& next = *_audioPlayers.at(change.To);
    fade.AppendCallback(
            &next,
            [](AudioPlayer& self)
            {
                self.ZeroVolume();
                self.Play();
            })
        .Append(_audioPlayers.at(change.From)->Mute(change.Duration, change.Ease))
        .Join(next.UnMute(change.Duration, change.Ease));
    _musicChange = fade;
    return fade;
}

void SoundManager::MuteAll()
{
    for (const auto& [name, player] : _audioPlayers)
        player->Mute();
}

void SoundManager::UnmuteAll()
{
    for (const auto& [name, player] : _audioPlayers)
        player->Unmute();
}
