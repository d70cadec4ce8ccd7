#pragma once

#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"
#include "engine/drawing/text/Label.h"
#include "game/analytics/WordsMeaningDialogState.h"
#include "kit/dialogs/BaseDialogController.h"

#include <array>
#include <optional>

class AppAnalytics;
class InternetConnectionInfoService;
class LocalizationUtils;
class MeaningWordsController;
class ScrollView;
struct RequestWordData;
struct ResponseWordData;

// Shows what a word means, as soon as that is known.
class WordDescriptionDialogController : public BaseDialogController
{
public:
    static WordDescriptionDialogController& Build(Node& parent);

    enum class State
    {
        Empty,
        Loading,
        Meaning,
        NoInternet,
        Error,
        NotFound,
    };

    void OnInitialize() override;
    void SetupDialog(const std::string& word);

protected:
    void ShowDialog(Callback<> onComplete) override;
    void OnDialogAnimationComplete() override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    struct Result
    {
        State Panel;
        WordsMeaningDialogState Report;
        std::string Description;
    };

    Task<> Load(RequestWordData request, CancelToken token);
    static Result ToResult(const ResponseWordData& response);
    // Shows the result as soon as the dialog has finished opening.
    void SetResult(Result result);
    void ShowResult();
    void ShowState(State state, bool isFading);
    void ShowDescription(const std::string& text);
    void OnPlayButtonClicked();

    Service<MeaningWordsController> _meanings;
    Service<InternetConnectionInfoService> _connection;
    Service<LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;

    Ref<Label> _title;
    Ref<Label> _description;
    Ref<ScrollView> _scroll;
    // Indexed by State; null for Empty.
    std::array<Ref<Node>, 6> _panels;
    Ref<Button> _playButton;

    CancelSource _loadingCts;
    std::optional<Result> _pendingResult;
    bool _isShowAnimationComplete = false;
};
