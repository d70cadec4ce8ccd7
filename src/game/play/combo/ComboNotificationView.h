#pragma once

#include "engine/drawing/text/Label.h"
#include "engine/tweens/Sequence.h"

class SelectedWordController;
class SoundManager;
enum class AudioName : int;

// The points of the last word, counted up between the board and the wheel, and praise for several words in a row.
class ComboNotificationView : public Component
{
public:
    static ComboNotificationView& Build(Node& parent, const Place& place);

    // Counts up from startCount by comboAmount. An empty titleKey means no praise; power, 0 to 1, is the size of the
    // "+N".
    Sequence PlayAnimation(const std::string& titleKey, int startCount, int comboAmount, float power);
    // Switches to light text for the dark water of crosswords.
    void SetDiveLook(bool isDive);
    void Reset();
    bool IsPlaying() const { return _playing.IsPlaying(); }

    void OnEnable() override { Reset(); }
    void OnUpdate(float seconds) override;

private:
    void ShowTitle(Sequence& sequence);
    Sequence PlayCounting(int startCount, int comboAmount);
    void Play(AudioName sound);

    Service<SoundManager> _sounds;
    Service<const SelectedWordController> _selectedWord;
    Tween _playing;
    Ref<Label> _title;
    Ref<Node> _counterGroup;
    Ref<Label> _counter;
    Ref<Node> _delta;
};
