-- Bag, chests, welcome gift and both calendars: every text fits beside a million coins, in three languages
-- and formats.
require "way/veteran"

for _, format in ipairs(screensInAllLanguages()) do
    local language = format.language
    local function look(name)
        picture(name .. "-" .. language .. ".png")
        check(#faults() == 0, name .. "-" .. language .. ": " .. table.concat(faults(), " | "))
    end
    comeBack(24, {language = language, size = format.size, saved = {
        _CoinsAmount = protected(1234567),
        _IsWelcomeGiftCollected = 0,
        _CalendarRewardDayProgress = 4,
        _CalendarLongProgress = 9,
        _RewardSequenceIndex = 4,
        _RewardChestInAppShowNumber = 3,
        ["_IsGameElementUnLock_SeaHorse_" .. language] = 1,
        ["_IsGameElementUnLock_Jellyfish_" .. language] = 1,
        ["_IsGameElementTutorialShown_RewardRoad_" .. language] = 1,
    }})
    run(1.5)
    look "calendar"
    tapSoon "CalendarNewDialogController/CollectButton"
    runUntil(function() return text "Day5" ~= "" and visible "Day5/Items" end)
    run(0.4)
    look "calendar-taken"
    runUntil(function() return visible "WelcomeGiftDialogController" end)
    run(1)
    look "welcome"
    dismiss()
    give{Hint_1 = 120, Hint_2 = 3, Spins = 1, SpinsPurchased = 10}
    look "menu"
    tap "InventoryButton"
    run(1)
    look "bag"
    check(text "Hint1/Chip" == "99+" and tonumber(text "FreeSpin/Chip") == items "FreeSpin" + 10)
    dismiss()

    save("_CalendarRewardIsCollectToday", 0)
    save("_CalendarRewardDayProgress", 3)
    open "CalendarRewardDialogController"
    run(1)
    look "classic"
    tap "Day3"
    run(0.5)
    look "classic-offer"
    tap "Confirmation/CollectButton"
    runUntil(function() return visible "Day4/Chip" end)
    run(1)
    look "classic-taken"
    dismiss()

    play()
    dismiss()
    solve()
    runUntil(function() return visible "ChestProgress" end)
    run(0.6)
    look "way"
    runUntil(function() return visible "RewardScreen/CollectButton" end)
    run(2.5)
    look "chest"
    staysFree("ChestRow/LastChest", "Content/CoinCounter")
    tap "RewardScreen/CollectButton"
    run(0.5)
    look "chest-offer"
    dismiss()
end
