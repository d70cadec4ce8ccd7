#include "game/play/meanings/WordDescriptionDialogController.h"

#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "engine/tweens/Tweens.h"
#include "game/analytics/AppAnalytics.h"
#include "game/play/meanings/MeaningWordsController.h"
#include "game/play/meanings/WordMeaningLoadingAnimation.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/panels/List.h"
#include "services/device/InternetConnectionInfoService.h"

#include <algorithm>

namespace
{
constexpr float DialogHeight = 976;
constexpr Vec2 ContentSize{808, 512};
constexpr float StateFadeDuration = 0.15f;

// Whether the error only means that there is no explanation for the word.
bool IsMissingWord(const std::string& error)
{
    return error.find("Not has description for") != std::string::npos || error.find("404") != std::string::npos;
}

Node& AddMessage(Node& panel, std::string icon, const char* text)
{
    Node& message = panel.AddNode("Message");
    AddImage(message, Place::Top({176, 176}, 40), std::move(icon));
    AddParagraph(message, Place::TopRow(200, 240), text);
    return message;
}
}

WordDescriptionDialogController& WordDescriptionDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<WordDescriptionDialogController>(parent, {.Height = DialogHeight});
    Node& panel = dialog.Panel();
    dialog._title = panel.Find<DialogPanel>()->Title();

    Node& content = panel.AddNode("Meaning", Place::Top(ContentSize, 200));
    dialog._scroll = AddList(content, Place::Fill());
    dialog._description = AddParagraph(dialog._scroll->Content(), Place::Top(ContentSize));
    dialog._panels[size_t(State::Loading)] = WordMeaningLoadingAnimation::Build(content).GetNode();
    dialog._panels[size_t(State::Meaning)] = dialog._scroll->GetNode();
    dialog._panels[size_t(State::NoInternet)] = AddMessage(content, "icons/offline", "WordMeaning.NoInternet");
    dialog._panels[size_t(State::Error)] = AddMessage(content, "icons/lifebuoy", "WordMeaning.Error");
    dialog._panels[size_t(State::NotFound)] = AddMessage(content, "icons/book", "WordMeaning.NotFound");

    dialog._playButton =
        AddButton(panel, Place::Bottom({600, 152}, 64), Coral, "WordMeaning.Play", {.Text = Style::Title});
    return dialog;
}

void WordDescriptionDialogController::OnInitialize()
{
    BaseDialogController::OnInitialize();
    _playButton->OnClick.Add(this, &WordDescriptionDialogController::OnPlayButtonClicked);
}

void WordDescriptionDialogController::SetupDialog(const std::string& word)
{
    _title->SetText(FirstCharToUpper(ToLower(word)));
    _loadingCts.Cancel();
    _loadingCts = CancelSource();
    _pendingResult.reset();
    ShowState(_isShowAnimationComplete ? State::Loading : State::Empty, false);

    const RequestWordData request{_texts->GetLocaleName(), ToLower(word)};
    if (_connection->IsConnected() || !_meanings->NeedsConnection() || _meanings->HasCachedMeaning(request))
        Load(request, _loadingCts.Token());
    else
        SetResult({State::NoInternet, WordsMeaningDialogState::NoConnection, ""});
}

Task<> WordDescriptionDialogController::Load(RequestWordData request, CancelToken token)
{
    Result result{State::Error, WordsMeaningDialogState::Error, ""};
    try
    {
        const ResponseWordData response = co_await _meanings->GetMeaningWordAsync(request, token);
        for (const std::string& error : response.Errors)
            Dbg::LogWarning("[MeaningWords] '" + request.Word + "':", error);
        result = ToResult(response);
    }
    catch (const TaskCancelled&)
    {
    }
    catch (const std::exception& error)
    {
        Dbg::LogException(error);
    }
    if (!token.IsCancelled())
        SetResult(result);
}

WordDescriptionDialogController::Result WordDescriptionDialogController::ToResult(const ResponseWordData& response)
{
    if (response.Meaning)
        return {State::Meaning, WordsMeaningDialogState::WordDefinition, response.Meaning->Descriptions.front()};
    const auto& errors = response.Errors;
    if (!errors.empty() && std::all_of(errors.begin(), errors.end(), IsMissingWord))
        return {State::NotFound, WordsMeaningDialogState::NoDefinition, ""};
    return {State::Error, WordsMeaningDialogState::Error, ""};
}

void WordDescriptionDialogController::SetResult(Result result)
{
    _pendingResult = std::move(result);
    if (_isShowAnimationComplete)
        ShowResult();
}

void WordDescriptionDialogController::ShowResult()
{
    const Result result = *std::exchange(_pendingResult, std::nullopt);
    ShowDescription(result.Description);
    ShowState(result.Panel, true);
    _analytics->TrackWordsMeaningDialogState(result.Report);
}

void WordDescriptionDialogController::ShowState(State state, bool isFading)
{
    for (size_t i = 0; i < _panels.size(); ++i)
    {
        const Ref<Node>& panel = _panels[i];
        if (!panel)
            continue;
        Tweens::Kill(*panel);
        panel->SetActive(i == size_t(state));
        panel->SetOpacity(isFading ? 0 : 1);
        if (isFading && panel->IsActive())
            Tween::Fade(*panel, 1, StateFadeDuration).SetUnscaled();
    }
    _playButton->GetNode().SetActive(state != State::Empty && state != State::Loading);
}

// Centres a short text, and lets a long one scroll.
void WordDescriptionDialogController::ShowDescription(const std::string& text)
{
    _description->SetText(text);
    const float height = _description->PreferredSize(ContentSize.X).Y;
    _description->GetNode().SetSize({ContentSize.X, std::max(height, ContentSize.Y)});
    _scroll->SetVerticalPosition(1);
}

// Closes the open dialogs, so that the player is back in the level wherever this one was opened.
void WordDescriptionDialogController::OnPlayButtonClicked()
{
    for (const auto& dialog : std::vector(Dialogs().ActiveDialogs()))
        if (dialog->IsCancelable() && !dialog->IsPassive())
            Dialogs().CloseDialog(*dialog);
    Dialogs().CloseAllToasts();
}

void WordDescriptionDialogController::ShowDialog(Callback<> onComplete)
{
    _isShowAnimationComplete = false;
    BaseDialogController::ShowDialog(std::move(onComplete));
}

void WordDescriptionDialogController::OnDialogAnimationComplete()
{
    _isShowAnimationComplete = true;
    if (_pendingResult)
        ShowResult();
    else
        ShowState(State::Loading, false);
}

void WordDescriptionDialogController::CloseDialogByManager(Callback<> onComplete)
{
    _isShowAnimationComplete = false;
    _pendingResult.reset();
    _loadingCts.Cancel();
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}
