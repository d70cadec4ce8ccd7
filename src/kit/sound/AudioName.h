#pragma once

#include "base/enums/Enum.h"

// Every sound of the game. Configuration documents use these names and numbers, so they must never change.
//
// clang-format off
ENUM(AudioName,
    SelectCharacter1, SelectCharacter2, SelectCharacter3, SelectCharacter4, SelectCharacter5, SelectCharacter6,
    SelectCharacter7, WordMatch, WordMatchFly, WordAdditional, WordRepeated, WordWrong, Shuffle, HintNextCharacter,
    HintOpenCharacter, HintRandomCharacters, EnergyFly, EnergyCollect, ShellFly, ShellCollect, CoinIn, CoinFly,
    CoinCollect1, CoinCollect2, CoinCollect3, CoinCollect4, CoinCollect5, AquariumDecoration, AquariumStart1,
    AquariumStart2, AquariumStart3, LevelComplete, LevelProgress, LevelPackComplete, LevelSwitchPacks,
    ProgressCounter, ButtonContinueLevel, ButtonBuy, ButtonBuyForShells, ButtonClose, ButtonBack, ButtonPlay,
    ButtonAquarium, ButtonCommon, DailyBonusSpin, DialogPositive, DialogNeutral, DialogNegative, DialogDictionary,
    DialogStore, DialogAquariumStore, DialogSettings, DialogOut, DialogNotificationIn = 54, DialogNotificationOut,
    DialogMoneyBoxIn, DialogMoneyBoxOut, MainThemeMusic = 53, BubbleFly = 58, BubblePop, StarWord, TwoFishesMovement,
    TwoFishesLetterOpen, RuvuvovodDialogTutorial, RuvuvovodFishMovement, RuvuvovodFishFly,
    RuvuvovodRotationGameScreen, RuvuvovodStarProgressGameScreen, RuvuvovodFinalScreenTransition,
    RuvuvovodRotationFinalScreen, RuvuvovodStarPlusFinalScreen, RuvuvovodComplete, RuvuvovodStarFinalScreen1,
    RuvuvovodStarFinalScreen2, RuvuvovodStarFinalScreen3, RuvuvovodProgressStar1, RuvuvovodProgressStar2,
    RuvuvovodProgressStar3, HintCollect1, HintCollect2, HintCollect3, HintCollect4, HIntCollect5, HintIn, HintFly,
    DialogInventoryIn, DialogInventoryOut, HintStatusChange, CompletionRewardViewProgress, RewardChestFly,
    RewardChestOpen, CompletionRewardItemFly, ButtonTake, DialogCalendarIn, DialogStarDayEventIn,
    CalendarDayComplete, CalendarNextDayUnlock, CalendarTakeReward, CalendarExtraModificator, StarDayCounterIn,
    StarDayCounterOut, StarDayGameElements, StarDayAmbientMusic, DialogBonusWordsProgressFull,
    BonusWordEnergyCollect, DailyBonusEpicWin, DialogBingoOpen, DialogBingoOpenToFill, BingoCardSelect,
    BingoCardMaximize, BingoCardMinimize, BingoBallCollect, BingoBallFillCard, BingoCardCellFill, BingoBallHide,
    BingoCardCombinationShow, BingoWinPaneShow, RewardChestExtraFly, RewardChestExtraOpen, RewardChestTap,
    RewardChestLastChanceOpen, RewardChestLastChanceElementUnlock, ComboCounter, ComboNotification,
    RatingItemStartFly, RatingItemFinishFly, DialogRegattaTutorialOpen, DialogRegattaOpenRegular,
    DialogRegattaOpenFinished, RegattaBuoyCollect, QuestsViewAppear, DailyBonusJackpot, DialogCustomEventStart,
    CustomEventStartButton, DialogCustomEventTradeDefault, DialogCustomEventTradeCompleted,
    CustomEventHiddenItemOpen, CustomEventItemFly, CustomEventItemCollect, RateUs, RateUsStar, RateUsState,
    DepthSecretsStartDialog, DepthSecretsAmbient, DepthSecretsSubmarineStart, DepthSecretsSubmarineMove,
    DepthSecretsSubmarineStop, DepthSecretsEnergyClick, DepthSecretsEnergyDown, DepthSecretsNoEnergy,
    DepthSecretsEnergyUp, DepthSecretsBubbleReward, LeaderboardOpen, LeaderboardRosterElementAnimate,
    TeamsDialogOpen = 155, TeamsTabSwitch, TeamsTextFieldSelect, TeamsArrowClick, TeamsSendMessageButtonClick,
    TeamsHelpRequestButtonClick, TeamsMessageSend, TeamsMessageReceive, TeamsCoinsCounterIn, TeamsCoinsCounterOut,
    TeamsCoinsSpend, TeamsCrestEditDialogOpen, RouletteDialogOpen = 170, RouletteSpinButtonClick, RouletteWheelSpin,
    RouletteWheelSpinFast, RouletteWheelStop, RewardRoadDialogOpen, RVHintSpawn = 180, RVHintCursorShow,
    MarathonStartDialogOpen = 190, MarathonEventActiveDialogOpen, MarathonEventFinishedDialogOpen,
    MarathonRewardNotification, MarathonProgressFill, MarathonRewardDone, AqauriumComplete = 200, NavBarClick = 210,
    TournamentLock = 220, TournamentCupFly)
// clang-format on
