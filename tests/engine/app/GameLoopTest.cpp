#include "engine/app/GameLoop.h"
#include "base/files/TemporaryFolder.h"
#include "engine/controls/InputField.h"
#include "engine/resources/ResourceFolder.h"

#include <cstdlib>
#include <gtest/gtest.h>
#include <SDL2/SDL.h>

// Stands in for the function of SDL, which tells only the desktop.
static SDL_Rect typingPlace;
void SDL_SetTextInputRect(const SDL_Rect* place)
{
    typingPlace = *place;
}

namespace
{
class GameLoopTest : public testing::Test
{
protected:
    GameLoopTest() { setenv("SDL_AUDIODRIVER", "dummy", 1); }

    static void Push(SDL_WindowEventID change)
    {
        SDL_Event event{.type = SDL_WINDOWEVENT};
        event.window.event = uint8_t(change);
        SDL_PushEvent(&event);
    }

    // The sound card has its own thread, which takes a moment. Sound that is already right must also stay so.
    static bool SoundTurns(bool isOn)
    {
        // The id that SDL gives to the first sound card that is opened.
        const auto isPlaying = [] { return SDL_GetAudioDeviceStatus(2) == SDL_AUDIO_PLAYING; };
        for (int i = 0; i < 5000 && isPlaying() != isOn; ++i)
            SDL_Delay(1);
        SDL_Delay(100);
        return isPlaying() == isOn;
    }

    // Newer systems have SDL 3 behind SDL 2. It crashes when a program reports text, but not when a keyboard does.
    static bool CanReportText()
    {
        SDL_version version;
        SDL_GetVersion(&version);
        return version.patch < 50;
    }

    InputField& ShowField(const Place& place = Place::Fill())
    {
        InputField* field = nullptr;
        _app.Show(
            "Field",
            [&](Stage& stage)
            {
                Node& node = stage.Nodes.Root().AddNode("Field", place);
                field = &node.Add<InputField>(node.Add<FieldText>());
            });
        _loop.RunFrame();
        return *field;
    }

    const TemporaryFolder _folder;
    App _app{{.Clock = std::make_unique<ManualClock>(), .DataFolder = _folder.Path(), .Resources = ResourceFolder()}};
    GameWindow _window{_app, Window::Kind::Offscreen};
    GameLoop _loop{_app, _window, 60};
};
}

TEST_F(GameLoopTest, AMinimisedGameLetsScreenAndSoundCardRest)
{
    EXPECT_TRUE(SDL_IsScreenSaverEnabled()) << "the window may have opened behind others";
    for (const bool isMinimised : {true, false, true})
    {
        Push(isMinimised ? SDL_WINDOWEVENT_FOCUS_LOST : SDL_WINDOWEVENT_FOCUS_GAINED);
        _loop.RunFrame();
        EXPECT_EQ(SDL_IsScreenSaverEnabled(), isMinimised);
        Push(isMinimised ? SDL_WINDOWEVENT_MINIMIZED : SDL_WINDOWEVENT_RESTORED);
        _loop.RunFrame();
        EXPECT_TRUE(SoundTurns(!isMinimised));
    }
}

TEST_F(GameLoopTest, SoundBeginsAfterTheFirstPictureUnlessTheGameIsMinimisedByThen)
{
    for (const bool isMinimised : {false, true})
    {
        Push(isMinimised ? SDL_WINDOWEVENT_MINIMIZED : SDL_WINDOWEVENT_SHOWN);
        SDL_Event quit{.type = SDL_QUIT};
        SDL_PushEvent(&quit);
        GameLoop(_app, _window, 60).Run();
        EXPECT_TRUE(SoundTurns(!isMinimised));
    }
}

TEST_F(GameLoopTest, AReminderBringsTheGameAndItsSoundBack)
{
    Push(SDL_WINDOWEVENT_MINIMIZED);
    _loop.RunFrame();
    GameLoop::Wake();
    _loop.RunFrame();
    EXPECT_TRUE(SoundTurns(true));
}

TEST_F(GameLoopTest, TheDesktopKnowsWhichPlaceItsKeyboardMustNotCover)
{
    ShowField(Place::BottomRow(100)).Focus();
    _loop.RunFrame();
    int height = 0;
    SDL_GetWindowSize(&_window.Handle(), nullptr, &height);
    EXPECT_EQ(typingPlace.x, 0);
    EXPECT_EQ(typingPlace.y, height);
}

TEST_F(GameLoopTest, TheMouseWorksAfterAFingerThatNeverSeemedToLift)
{
    const InputField& field = ShowField();
    SDL_Event finger{.type = SDL_FINGERDOWN};
    finger.tfinger.fingerId = 11;
    SDL_PushEvent(&finger);
    for (const SDL_EventType type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP})
    {
        _loop.RunFrame();
        SDL_Event click{.type = type};
        click.button.button = SDL_BUTTON_LEFT;
        SDL_PushEvent(&click);
    }
    for (int i = 0; i < 3; ++i)
        _loop.RunFrame();
    EXPECT_TRUE(field.HasFocus());
}

TEST_F(GameLoopTest, LettersThatWaitInAnInputMethodBelongToTheText)
{
    if (!CanReportText())
        GTEST_SKIP() << "SDL 3 takes no text from programs";
    InputField& field = ShowField();
    const auto report = [](Uint32 type, const std::string& text = "")
    {
        SDL_Event event{.type = type};
        if (type == SDL_TEXTEDITING)
            text.copy(event.edit.text, sizeof(event.edit.text));
        else if (type == SDL_TEXTINPUT)
            text.copy(event.text.text, sizeof(event.text.text));
        else if (type == SDL_KEYDOWN)
            event.key.keysym = {.scancode = SDL_SCANCODE_RETURN, .sym = SDLK_RETURN};
        else
            event.button.button = SDL_BUTTON_LEFT;
        SDL_PushEvent(&event);
    };
    // The player goes on typing, presses Enter, or taps somewhere. Only then does the input method type the letter.
    for (const Uint32 next : {SDL_TEXTINPUT, SDL_KEYDOWN, SDL_MOUSEBUTTONDOWN})
    {
        field.SetText("");
        field.Focus();
        _loop.RunFrame();
        report(SDL_TEXTINPUT, "но");
        report(SDL_TEXTEDITING, "с");
        report(SDL_TEXTEDITING, "ш");
        _loop.RunFrame();
        EXPECT_EQ(field.Text(), "нош");
        if (next != SDL_TEXTINPUT)
            report(next);
        _loop.RunFrame();
        EXPECT_EQ(field.Text(), "нош");
        report(SDL_TEXTEDITING);
        report(SDL_TEXTINPUT, "ш");
        report(SDL_MOUSEBUTTONUP);
        _loop.RunFrame();
        EXPECT_EQ(field.Text(), "нош") << "not twice";
    }
    _app.Keyboard().Edit(EditKey::All);
    report(SDL_TEXTEDITING);
    _loop.RunFrame();
    EXPECT_EQ(field.Text(), "нош") << "an input method that shows nothing deletes nothing";
    field.SetFilter([](char32_t letter) { return letter != U'ы'; });
    report(SDL_TEXTEDITING, "ы");
    report(SDL_TEXTEDITING);
    report(SDL_TEXTINPUT, "ы");
    _loop.RunFrame();
    EXPECT_EQ(field.Text(), "нош") << "nor does a letter that the field refuses";
    report(SDL_TEXTEDITING, "с");
    report(SDL_TEXTEDITING, "ы");
    report(SDL_TEXTINPUT, "ы");
    _loop.RunFrame();
    EXPECT_EQ(field.Text(), "") << "but what the input method showed before goes";

    field.Unfocus();
    _loop.RunFrame();
    field.OnFocusChanged.Add(&field, [report](InputField&, bool) { report(SDL_TEXTINPUT, "с"); });
    report(SDL_MOUSEBUTTONDOWN);
    report(SDL_MOUSEBUTTONUP);
    for (int i = 0; i < 3; ++i)
        _loop.RunFrame();
    EXPECT_TRUE(field.HasFocus());
    EXPECT_EQ(field.Text(), "") << "what is reported as typing begins belongs to an earlier field";
    field.OnFocusChanged.Clear();
}

TEST_F(GameLoopTest, ShortcutsWorkOnEveryKeyboard)
{
    if (!CanReportText())
        GTEST_SKIP() << "SDL 3 takes no text from programs";
    InputField* const field = &ShowField();
    const auto press =
        [this](SDL_Keycode letter, SDL_Scancode place, SDL_Keymod held = KMOD_LCTRL, SDL_Event* text = nullptr)
    {
        SDL_Event event{.type = SDL_KEYDOWN};
        event.key.keysym = {.scancode = place, .sym = letter, .mod = Uint16(held)};
        SDL_PushEvent(&event);
        if (text)
            SDL_PushEvent(text);
        _loop.RunFrame();
    };
    constexpr SDL_Keycode cyrillicF = 0x444, cyrillicChe = 0x447, cyrillicEs = 0x441;
    field->SetText("salt");
    field->Focus();
    press(cyrillicF, SDL_SCANCODE_A);
    press(cyrillicChe, SDL_SCANCODE_X);
    EXPECT_EQ(field->Text(), "");
    press(SDLK_v, SDL_SCANCODE_PERIOD);
    press(SDLK_v, SDL_SCANCODE_PERIOD);
    EXPECT_EQ(field->Text(), "saltsalt");
    press(SDLK_KP_4, SDL_SCANCODE_KP_4, KMOD_NONE);
    press(SDLK_KP_PERIOD, SDL_SCANCODE_KP_PERIOD, KMOD_NONE);
    EXPECT_EQ(field->Text(), "saltsal") << "without Num Lock, the keypad moves the cursor";
    SDL_Event digit{.type = SDL_TEXTINPUT};
    digit.text.text[0] = '4';
    press(SDLK_KP_4, SDL_SCANCODE_KP_4, KMOD_NONE, &digit);
    EXPECT_EQ(field->Text(), "saltsal4") << "some keypads always write digits";
    press(SDLK_BACKSPACE, SDL_SCANCODE_BACKSPACE, KMOD_NONE);
    _app.Keyboard().Compose("4");
    press(SDLK_LCTRL, SDL_SCANCODE_LCTRL, KMOD_LCTRL, &digit);
    _app.Keyboard().Compose("");
    EXPECT_EQ(field->Text(), "saltsal4") << "Ctrl has an input method type what it shows";
    press(SDLK_BACKSPACE, SDL_SCANCODE_BACKSPACE, KMOD_NONE);
    press(cyrillicEs, SDL_SCANCODE_C, KMOD_LCTRL, &digit);
    EXPECT_EQ(field->Text(), "saltsal") << "a shortcut types no letter";

    field->SetSecret(true);
    press(SDLK_a, SDL_SCANCODE_Q);
    press(cyrillicEs, SDL_SCANCODE_C);
    press(SDLK_x, SDL_SCANCODE_X);
    EXPECT_EQ(field->Text(), "saltsal");
    press(SDLK_v, SDL_SCANCODE_V);
    EXPECT_EQ(field->Text(), "salt") << "a secret went to the clipboard";
}
