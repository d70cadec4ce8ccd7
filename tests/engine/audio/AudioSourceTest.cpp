#include "engine/audio/AudioSource.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "base/log/ExceptionLog.h"
#include "engine/resources/ResourceFolder.h"
#include "FrameFixture.h"

#include <cstdlib>
#include <fstream>
#include <SDL2/SDL.h>
#include <sys/stat.h>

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

TEST_F(AudioSourceTest, MusicGoesOnOnceTheSoundServerIsBack)
{
    // Writing to this sound card fails, until there is a file in its place.
    const TemporaryFolder folder;
    const std::filesystem::path card = folder.Path() / "card";
    std::filesystem::create_symlink("/dev/full", card);
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", card.c_str(), 1);
    AudioSource music(_audio);
    music.SetClip(_audio.Load("main-theme"));
    music.SetLoop(true);
    music.Play();
    _audio.Open();
    std::this_thread::sleep_for(std::chrono::milliseconds(300));
    std::filesystem::remove(card);
    const auto isHeard = [&] { return ReadWholeFile(card).value_or("").find_first_not_of('\0') != std::string::npos; };
    for (int i = 0; i < 100 && !isHeard(); ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_TRUE(isHeard());
}

TEST_F(AudioSourceTest, ASoundServerThatHangsHoldsUpNeitherTheGameNorItsEnd)
{
    // Opening this sound card waits until somebody reads from it.
    const TemporaryFolder folder;
    const std::filesystem::path card = folder.Path() / "card";
    ASSERT_EQ(mkfifo(card.c_str(), 0600), 0);
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", card.c_str(), 1);
    {
        Audio audio(Time, ResourceFolder() / "sounds");
        audio.Open();
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
        audio.Close();
    }
    std::ifstream reader(card, std::ios::binary);
    while (SDL_GetCurrentAudioDriver())
        reader.get();
}

TEST_F(AudioSourceTest, WhatNobodyCouldHearIsNotHeardLater)
{
    // Opening this sound card waits until somebody reads from it.
    const TemporaryFolder folder;
    const std::filesystem::path card = folder.Path() / "card";
    ASSERT_EQ(mkfifo(card.c_str(), 0600), 0);
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", card.c_str(), 1);
    AudioSource effect(_audio);
    {
        Audio first(Time, ResourceFolder() / "sounds");
        first.Open();
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
        // Waits for the first one, whose end takes a second.
        _audio.Open();
        effect.PlayOneShot(_audio.Load("jackpot"));
        Step();
        std::this_thread::sleep_for(std::chrono::milliseconds(200));
    }
    std::ifstream reader(card, std::ios::binary);
    std::string heard;
    // The file ends when the first one closes it.
    for (; heard.size() < 50'000; reader.clear())
        if (const int next = reader.get(); next != EOF)
            heard += char(next);
    EXPECT_EQ(heard.find_first_not_of('\0'), std::string::npos);
    _audio.Close();
    while (SDL_GetCurrentAudioDriver())
        reader.get();
}
