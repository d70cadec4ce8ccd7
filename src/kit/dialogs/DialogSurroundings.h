#pragma once

// The advertising banner, which is hidden while dialogs are open.
class IDialogsBanner
{
public:
    virtual ~IDialogsBanner() = default;
    virtual void Show() = 0;
    virtual void Hide() = 0;
};

// The screen over which dialogs open.
class IDialogsScreen
{
public:
    virtual ~IDialogsScreen() = default;
    virtual bool IsBannerAvailable() const = 0;
};
