#include "game/daily/level/RuvuvovodTutorialDialogController.h"

#include "base/text/Letters.h"
#include "game/analytics/AppAnalytics.h"
#include "game/screens/router/GameRouterController.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/sound/ControlSound.h"
#include "kit/texts/ABTestLocalization.h"

namespace
{
constexpr float RulesPageWidth = 888;
constexpr float RulesSlideSeconds = 0.3f;

// Adds a page with a tile above its text. Returns the tile, which is for the picture.
Node& AddRulesPage(Node& pages, int index, Phrase text, Color tileColor)
{
    Node& page = pages.AddNode("Page", Place::Top({RulesPageWidth, 640}, 0, float(index) * RulesPageWidth));
    AddParagraph(page, Place::BottomRow(200, 0, 40, 40), std::move(text));
    return AddImage(page, Place::Top({808, 420}), "panels/plain", tileColor).GetNode();
}

void AddStarsPage(Node& page)
{
    AddImage(page, Place::Center({104, 104}, {-128, 92}), "icons/star").GetNode().SetRotation(14);
    AddImage(page, Place::Center({136, 136}, {0, 112}), "icons/star");
    AddImage(page, Place::Center({104, 104}, {128, 92}), "icons/star").GetNode().SetRotation(-14);
    for (float x = -276;
         const char* chest : {"items/chest-wood", "items/chest-teal", "items/chest-coral", "items/chest-violet-open"})
        AddImage(page, Place::Center({152, 152}, {std::exchange(x, x + 184), -84}), chest);
}
}

RuvuvovodTutorialDialogController& RuvuvovodTutorialDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<RuvuvovodTutorialDialogController>(
        parent, {.Title = "Ruvuvovod.Tittle", .Height = 1080, .ClosesOnBackgroundClick = false});
    dialog.SetSounds(AudioName::RuvuvovodDialogTutorial, AudioName::DialogOut);
    Node& window = dialog.Panel().AddNode("Window", Place::Top({RulesPageWidth, 640}, DialogHeadHeight + 40));
    window.SetMask(true);
    dialog._pages = window.AddNode("Pages");
    dialog.AddFishPage(AddRulesPage(*dialog._pages, 0, "Ruvuvovod.Tutorial.Fish", Colors::ShopWaves[1]));
    AddStarsPage(AddRulesPage(*dialog._pages, 1, "Ruvuvovod.Tutorial.Stars", Colors::TileWater));

    dialog._actionButton =
        AddButton(dialog.Panel(), Place::Bottom({600, 144}, 56), Ocean, "Further.Title", {.Name = "ActionButton"});
    dialog._actionButton->Find<ButtonAudioController>()->SetSound(std::nullopt);
    dialog._actionButton->OnClick.Add(&dialog, &RuvuvovodTutorialDialogController::OnActionButtonClick);
    return dialog;
}

// A word with a fish on it, and below the same word found.
void RuvuvovodTutorialDialogController::AddFishPage(Node& page)
{
    constexpr float side = 120;
    for (int i = 0; i < 5; ++i)
    {
        const float x = float(i - 2) * (side + 10);
        Node& closed = AddImage(page, Place::Center({side, side}, {x, 112}), "panels/slot-empty").GetNode();
        if (i == 2)
            AddImage(closed, Place::Center({100, 100}), "creatures/fish-clown");
        Node& found = AddImage(page, Place::Center({side, side}, {x, -108}), "panels/slot-found").GetNode();
        _previewLetters.emplace_back(
            AddLabel(found, Place::Fill(0, 0, 0, 6), Style::SlotLetter(side), "", Colors::White));
    }
    AddImage(page, Place::Center({60, 60}), "glyphs/arrow-down", Colors::Deep);
}

void RuvuvovodTutorialDialogController::SetupDialog(bool isExplanationOnly, bool isClosable, RuvuvovodOpenPlace place)
{
    _isExplanationOnly = isExplanationOnly;
    _isClosable = isClosable;
    OnPlayPressed.Clear();
    SetText(Panel().Find<DialogPanel>()->Title(), Phrase::Key(_abTestTexts->KeyOf("{0}.Tittle")));
    ShowFirstTutorial();
    _analytics->TrackRuvuvovodTutorialOpen(place);
}

bool RuvuvovodTutorialDialogController::IsStayBanner() const
{
    return _router->CurrentRouterElement() == RouterElementType::GameLevel;
}

void RuvuvovodTutorialDialogController::UpdatePreviewWord()
{
    const std::u32string word = ToLetters(ToUpper(_texts->LocalizedString("Ruvuvovod.Tutorial.FindWord")));
    for (size_t i = 0; i < std::min(word.size(), _previewLetters.size()); ++i)
        _previewLetters[i]->SetText(FromLetters(word.substr(i, 1)));
}

void RuvuvovodTutorialDialogController::ShowFirstTutorial()
{
    _isFirstScreen = true;
    UpdatePreviewWord();
    _pages->SetPosition({});
    _pages->Children().front()->SetActive(true);
    _pages->Children().back()->SetActive(false);
    SetButtonKind(*_actionButton, Ocean);
    _actionButton->Find<ButtonLook>()->SetText("Further.Title");
    SetCloseButtonsVisible(_isClosable);
}

void RuvuvovodTutorialDialogController::ShowSecondTutorial()
{
    _isFirstScreen = false;
    _pages->Children().back()->SetActive(true);
    Sequence sequence;
    sequence.Append(Tween::MoveX(_pages, -RulesPageWidth, RulesSlideSeconds))
        .Join(
            _isExplanationOnly ? GetButtonTransition(Ocean, "Common.Ok")
                               : GetButtonTransition(Coral, Phrase::Key(_abTestTexts->KeyOf("{0}.PlayButton"))))
        .AppendCallback(_pages->Children().front().get(), [](Node& page) { page.SetActive(false); })
        .HoldInput(*_input, *this);
    if (_isClosable)
        return;
    SetCloseButtonsVisible(true);
    for (const auto& closeButton : CloseButtons())
    {
        closeButton->GetNode().SetOpacity(0);
        sequence.Insert(0, Tween::Fade(closeButton, 1, RulesSlideSeconds));
    }
}

Sequence RuvuvovodTutorialDialogController::GetButtonTransition(ButtonKind kind, Phrase text)
{
    const auto change = [kind, text](Button& button)
    {
        SetButtonKind(button, kind);
        button.Find<ButtonLook>()->SetText(text);
    };
    Sequence sequence;
    return sequence.Append(Tween::Fade(_actionButton, 0, RulesSlideSeconds / 2))
        .AppendCallback(_actionButton.Get(), change)
        .Append(Tween::Fade(_actionButton, 1, RulesSlideSeconds / 2));
}

void RuvuvovodTutorialDialogController::OnActionButtonClick()
{
    Sounds().PlaySound(_isFirstScreen || _isExplanationOnly ? AudioName::ButtonCommon : AudioName::ButtonAquarium);
    if (_isFirstScreen)
        return ShowSecondTutorial();
    if (!_isExplanationOnly)
    {
        _router->SetBackAvailable(false);
        _analytics->TrackClickRuvuvovodTutorialScreen();
        OnClosed.Add(this, &RuvuvovodTutorialDialogController::RaisePlayPressed);
    }
    CloseDialog();
}

void RuvuvovodTutorialDialogController::RaisePlayPressed()
{
    for (const auto& listener : OnPlayPressed.TakeAll())
        listener();
}

void RuvuvovodTutorialDialogController::OnCloseButtonClicked()
{
    _analytics->TrackClickExitRuvuvovodTutorialScreen();
    CloseDialog();
}

void RuvuvovodTutorialDialogController::CloseDialogByManager(Callback<> onComplete)
{
    _tutorials->OnTutorialClose(ShowTutorialEventType::OnEndLevel, false);
    const auto onClosed = [onComplete](GameRouterController& router)
    {
        router.SetBackAvailable(true);
        onComplete();
    };
    BaseDialogController::CloseDialogByManager({_router.Get(), onClosed});
}
