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

protected:
    void ShowDialog(Callback<> onComplete) override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void OnOkClick();

    Service<DepthSecretsPlayerSettings> _settings;
    Service<AppAnalytics> _analytics;
    std::string _closeSource;
};

// Congratulates the player on reaching the bottom of the dive.
class DepthSecretsFinalDepthDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static DepthSecretsFinalDepthDialogController& Build(Node& parent);

    void SetupMaxDepth(int maxDepth);

protected:
    void ShowDialog(Callback<> onComplete) override;

private:
    Ref<Label> _depth;
    Service<AppAnalytics> _analytics;
};
