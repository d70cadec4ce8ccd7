#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class DepthSecretsPlayerSettings;
class Label;

// Introduces the dive; the tutorial of its tab opens it.
class DepthSecretsNewGameModeDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static DepthSecretsNewGameModeDialogController& Build(Node& parent);

    void Construct(DepthSecretsPlayerSettings& settings, AppAnalytics& analytics)
    {
        _settings = &settings;
        _analytics = &analytics;
    }

protected:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void OnOkClick();

    DepthSecretsPlayerSettings* _settings = nullptr;
    AppAnalytics* _analytics = nullptr;
    std::string _closeSource;
};

// The player has reached the bottom of the dive.
class DepthSecretsFinalDepthDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static DepthSecretsFinalDepthDialogController& Build(Node& parent);

    void Construct(AppAnalytics& analytics) { _analytics = &analytics; }

    void SetupMaxDepth(int maxDepth);

protected:
    void ShowDialog(Callback<> onComplete) override;

private:
    Ref<Label> _depth;
    AppAnalytics* _analytics = nullptr;
};
