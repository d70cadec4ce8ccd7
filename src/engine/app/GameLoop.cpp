#include "engine/app/GameLoop.h"

#include "engine/app/Heap.h"
#include "engine/x11/BringToFront.h"

#include <algorithm>
#include <SDL2/SDL.h>

namespace
{
// In seconds. A longer frame counts as this long, so that the game does not jump ahead after the machine was busy.
constexpr double LongestFrame = 0.1;
// A notch of the mouse wheel, in canvas units.
constexpr float WheelNotch = 150;

using EditKeyCode = std::pair<SDL_Keycode, EditKey>;
constexpr EditKeyCode EditKeys[] = {
    {SDLK_LEFT, EditKey::Left},
    {SDLK_RIGHT, EditKey::Right},
    {SDLK_UP, EditKey::Up},
    {SDLK_DOWN, EditKey::Down},
    {SDLK_HOME, EditKey::Home},
    {SDLK_END, EditKey::End},
    {SDLK_BACKSPACE, EditKey::Backspace},
    {SDLK_DELETE, EditKey::Delete},
    // On the numeric keypad, when it writes no digits.
    {SDLK_KP_4, EditKey::Left},
    {SDLK_KP_6, EditKey::Right},
    {SDLK_KP_8, EditKey::Up},
    {SDLK_KP_2, EditKey::Down},
    {SDLK_KP_7, EditKey::Home},
    {SDLK_KP_1, EditKey::End},
    {SDLK_KP_PERIOD, EditKey::Delete}};

double Now()
{
    return double(SDL_GetPerformanceCounter()) / double(SDL_GetPerformanceFrequency());
}

// Whether the key that was pressed last writes something. Num Lock alone does not tell: Shift reverses it, and some
// keypads always write digits.
bool IsTextNext()
{
    SDL_Event next;
    return SDL_PeepEvents(&next, 1, SDL_PEEKEVENT, SDL_FIRSTEVENT, SDL_LASTEVENT) > 0 && next.type == SDL_TEXTINPUT;
}

bool IsTouch(const SDL_Event& event)
{
    return event.type == SDL_MOUSEBUTTONDOWN || event.type == SDL_MOUSEBUTTONUP || event.type == SDL_FINGERDOWN ||
           event.type == SDL_FINGERUP || event.type == SDL_KEYDOWN || event.type == SDL_QUIT;
}
}

GameLoop::GameLoop(App& app, GameWindow& window, int framesPerSecond)
    : _app(app),
      _window(window),
      _frameTime(1. / framesPerSecond),
      _lastFrame(Now())
{
    SDL_StopTextInput();
    // Until the window has the focus: some desktops open it behind others.
    SDL_EnableScreenSaver();
}

void GameLoop::Run()
{
    // Nothing holds up the first picture. The player may have minimised the game by then.
    RunFrame();
    if (!_isPaused)
        _app.Services().Get<Audio>().Open();
    double due = Now();
    while (!_isOver)
    {
        RunFrame();
        if (_app.IsQuitRequested())
            break;
        // A touch starts its frame early. The limits keep many touches from postponing the next regular frame.
        const double now = Now();
        due = std::clamp(due + _frameTime, now - _frameTime, now + _frameTime);
        SleepUntil(due);
    }
    _app.Quit();
}

void GameLoop::RunFrame()
{
    OnFrame();
    SDL_Event event;
    while (SDL_PollEvent(&event))
        Handle(event);
    const double now = Now();
    _app.Step(std::min(now - _lastFrame, LongestFrame));
    _lastFrame = now;

    UpdateKeyboard();
}

void GameLoop::UpdateKeyboard()
{
    TextInput& keyboard = _app.Keyboard();
    if (_hasKeyboard != keyboard.IsWanted())
    {
        _hasKeyboard = !_hasKeyboard;
        _hasKeyboard ? SDL_StartTextInput() : SDL_StopTextInput();
        // Only now does SDL report what an input method still had to type into an earlier field, such as the end of a
        // pass phrase.
        SDL_PumpEvents();
        SDL_FlushEvents(SDL_TEXTEDITING, SDL_TEXTINPUT);
    }
    if (!_hasKeyboard)
        return;
    int width = 1;
    int height = 1;
    SDL_GetWindowSize(&_window.Handle(), &width, &height);
    const Vec2 corner =
        PointerInput::ToWindow(keyboard.Corner(), {float(width), float(height)}, App::CanvasSize(_app.WindowSize()));
    if (std::exchange(_fieldCorner, corner) == corner)
        return;
    const SDL_Rect place{int(corner.X), int(corner.Y), 1, 1};
    SDL_SetTextInputRect(&place);
}

void GameLoop::Press(Vec2 place, int64_t finger)
{
    // The input method does not notice the press, and would still show the letters that are final now.
    if (_app.Keyboard().KeepComposed())
    {
        SDL_StopTextInput();
        SDL_StartTextInput();
    }
    _app.Pointer().Down(place, finger);
}

void GameLoop::SleepUntil(double time)
{
    SDL_Event event;
    while (!_isOver)
    {
        const int milliseconds = int((time - Now()) * 1000);
        if (_isPaused ? !SDL_WaitEvent(&event) : milliseconds <= 0 || !SDL_WaitEventTimeout(&event, milliseconds))
            return;
        Handle(event);
        if (IsTouch(event) || event.type == SDL_USEREVENT)
            return;
    }
}

void GameLoop::Handle(const SDL_Event& event)
{
    int width = 1;
    int height = 1;
    SDL_GetWindowSize(&_window.Handle(), &width, &height);
    const auto mouse = [&](int x, int y) { return ToWorld({float(x) / float(width), float(y) / float(height)}); };
    PointerInput& pointer = _app.Pointer();
    // The system reports each finger a second time, as a mouse. Those events are ignored.
    switch (event.type)
    {
    case SDL_QUIT:
        _isOver = true;
        break;
    case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
            Press(mouse(event.button.x, event.button.y), PointerInput::Mouse);
        break;
    case SDL_MOUSEMOTION:
        if (event.motion.which != SDL_TOUCH_MOUSEID)
            pointer.Move(mouse(event.motion.x, event.motion.y));
        break;
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
            pointer.Up(mouse(event.button.x, event.button.y));
        break;
    case SDL_MOUSEWHEEL:
        // The values already follow the scroll direction that the player has chosen in the system.
        pointer.Wheel(
            mouse(event.wheel.mouseX, event.wheel.mouseY),
            Vec2{-event.wheel.preciseX, -event.wheel.preciseY} * WheelNotch);
        break;
    case SDL_FINGERDOWN:
        Press(ToWorld({event.tfinger.x, event.tfinger.y}), event.tfinger.fingerId);
        break;
    case SDL_FINGERMOTION:
        pointer.Move(ToWorld({event.tfinger.x, event.tfinger.y}), event.tfinger.fingerId);
        break;
    case SDL_FINGERUP:
        pointer.Up(ToWorld({event.tfinger.x, event.tfinger.y}), event.tfinger.fingerId);
        break;
    case SDL_KEYDOWN:
        HandleKey(event.key.keysym, event.key.repeat);
        break;
    case SDL_TEXTINPUT:
        _app.Keyboard().Type(event.text.text);
        break;
    case SDL_TEXTEDITING:
        _app.Keyboard().Compose(event.edit.text);
        break;
    case SDL_WINDOWEVENT:
        HandleWindow(event);
        break;
    case SDL_APP_DIDENTERBACKGROUND:
        SetPaused(true);
        break;
    case SDL_APP_WILLENTERFOREGROUND:
        SetPaused(false);
        break;
    case SDL_USEREVENT:
        ComeToFront();
        break;
    case SDL_RENDER_TARGETS_RESET:
    case SDL_RENDER_DEVICE_RESET:
        _window.GetScreen().Restore();
        break;
    }
}

void GameLoop::HandleKey(const SDL_Keysym& key, bool isRepeat)
{
    TextInput& keyboard = _app.Keyboard();
    const bool hasCtrl = key.mod & KMOD_CTRL;
    const bool hasShift = key.mod & KMOD_SHIFT;
    // The codes of the modifiers begin with that of Ctrl.
    const bool isModifier = key.scancode >= SDL_SCANCODE_LCTRL;
    // An input method types the letters that it shows only after the key that ends them.
    if (!isModifier)
        keyboard.KeepComposed();
    switch (key.sym)
    {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
        if (!isRepeat)
            _app.Pointer().PressBack();
        break;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
        hasShift ? keyboard.Type("\n") : keyboard.Finish(EditEnd::Enter);
        break;
    case SDLK_TAB:
        keyboard.Tab();
        break;
    }
    const auto* const edit = std::ranges::find(EditKeys, key.sym, &EditKeyCode::first);
    const bool isOnKeypad = key.sym >= SDLK_KP_1;
    if (edit != std::end(EditKeys) && !(isOnKeypad && IsTextNext()))
        keyboard.Edit(edit->second, {.IsByWord = hasCtrl, .IsSelecting = hasShift});
    else if (hasCtrl && !isModifier && keyboard.IsWanted())
        HandleShortcut(key);
}

void GameLoop::HandleShortcut(const SDL_Keysym& key)
{
    TextInput& keyboard = _app.Keyboard();
    // With a Cyrillic layout, a shortcut such as Ctrl+V also types a letter.
    if (SDL_Event typed; IsTextNext())
        SDL_PollEvent(&typed);
    // A Cyrillic keyboard has no letter V, but a key in its place.
    const int letter = key.sym <= SDLK_z ? key.sym : SDLK_a + int(key.scancode) - SDL_SCANCODE_A;
    switch (letter)
    {
    case SDLK_a:
        keyboard.Edit(EditKey::All);
        break;
    case SDLK_c:
    case SDLK_x:
        if (const std::string selected = keyboard.Selection(); !selected.empty())
        {
            SDL_SetClipboardText(selected.c_str());
            if (letter == SDLK_x)
                keyboard.Edit(EditKey::Delete);
        }
        break;
    case SDLK_v:
        char* const copied = SDL_GetClipboardText();
        keyboard.Type(copied);
        SDL_free(copied);
        break;
    }
}

void GameLoop::HandleWindow(const SDL_Event& event)
{
    switch (event.window.event)
    {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
        _app.SetWindowSize({float(std::max(1, event.window.data1)), float(std::max(1, event.window.data2))});
        _window.GetScreen().Refresh();
        break;
    case SDL_WINDOWEVENT_EXPOSED:
        _window.GetScreen().Refresh();
        break;
    case SDL_WINDOWEVENT_MINIMIZED:
        SetPaused(true);
        break;
    case SDL_WINDOWEVENT_RESTORED:
        SetPaused(false);
        break;
    case SDL_WINDOWEVENT_FOCUS_LOST:
        _app.Pointer().Interrupt();
        _app.SetFocus(false);
        // Behind other windows the game does not keep the screen on, nor unlocked.
        SDL_EnableScreenSaver();
        break;
    case SDL_WINDOWEVENT_FOCUS_GAINED:
        _app.SetFocus(true);
        SDL_DisableScreenSaver();
        break;
    }
}

Vec2 GameLoop::ToWorld(Vec2 part) const
{
    return PointerInput::FromWindow(part, {1, 1}, App::CanvasSize(_app.WindowSize()));
}

void GameLoop::Wake()
{
    SDL_Event event{.type = SDL_USEREVENT};
    SDL_PushEvent(&event);
}

void GameLoop::ComeToFront()
{
    BringToFront(_window.Handle());
    // Only the game sees a pause here: an open sound card stays open, so that the music does not stutter.
    _app.SetPaused(true);
    SetPaused(false);
}

void GameLoop::SetPaused(bool isPaused)
{
    OnPaused(isPaused);
    _isPaused = isPaused;
    _app.SetPaused(isPaused);
    // A minimised game frees the sound card.
    auto& audio = _app.Services().Get<Audio>();
    isPaused ? audio.Close() : audio.Open();
    if (isPaused)
        ReturnFreeMemory();
    // The next frame must not include the time of the pause.
    _lastFrame = Now();
}
