#include "engine/audio/AudioSource.h"
#include "base/log/ExceptionLog.h"
#include "engine/resources/ResourceFolder.h"
#include "FrameFixture.h"

#include <cstdlib>
#include <SDL2/SDL.h>

namespace
{
class AudioSourceTest : public FrameFixture
{
protected:
    ~AudioSourceTest() override { ExceptionLog::Clear(); }

    Audio _audio{Time, ResourceFolder() / "sounds"};
};
}

TEST_F(AudioSourceTest, KeepsItsStatesWithoutASoundCard)
{
    AudioSource source(_audio);
    source.Play();
    EXPECT_FALSE(source.IsPlaying());
    source.SetClip(_audio.Load("jackpot", 0.8f));
    source.Play();
    source.SetMuted(true);
    source.SetVolume(0);
    EXPECT_TRUE(source.IsPlaying());
    Step(60);
    EXPECT_FALSE(source.IsPlaying());

    source.SetLoop(true);
    source.Play();
    Step(60);
    EXPECT_TRUE(source.IsPlaying());
    source.Stop();
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_TRUE(source.IsMuted());
    EXPECT_EQ(source.Volume(), 0);
}

TEST_F(AudioSourceTest, AMissingSoundIsSilentAndLoggedOnce)
{
    AudioSource source(_audio);
    source.SetClip(_audio.Load("no-such-sound"));
    _audio.Load("no-such-sound");
    source.SetLoop(true);
    source.Play();
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_EQ(ExceptionLog::Entries().size(), 1u);
}

TEST_F(AudioSourceTest, OpensADeviceWhileSoundsPlay)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    AudioSource music(_audio);
    music.SetClip(_audio.Load("main-theme"));
    music.SetLoop(true);
    music.Play();
    const AudioClip button = _audio.Load("button");
    _audio.Open();
    EXPECT_TRUE(ExceptionLog::Entries().empty());
    Step();
    for (int i = 0; i < 20; ++i)
    {
        AudioSource effect(_audio);
        effect.PlayOneShot(button);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_TRUE(button.SoundFile->IsDecoded());
}

TEST_F(AudioSourceTest, SoundReturnsAfterTheSoundServerHasRestarted)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    constexpr SDL_AudioDeviceID firstDevice = 2;
    AudioSource music(_audio);
    music.SetClip(_audio.Load("main-theme"));
    music.SetLoop(true);
    _audio.Open();
    music.Play();
    _audio.Reopen();
    EXPECT_EQ(SDL_GetAudioDeviceStatus(firstDevice), SDL_AUDIO_STOPPED);
    music.PlayOneShot(_audio.Load("button"));
    setenv("SDL_AUDIODRIVER", "away", 1);
    Step(3);
    EXPECT_EQ(SDL_GetAudioDeviceStatus(firstDevice), SDL_AUDIO_STOPPED);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Step(5);
    EXPECT_EQ(SDL_GetAudioDeviceStatus(firstDevice), SDL_AUDIO_PLAYING);
    EXPECT_TRUE(music.IsPlaying());
}
