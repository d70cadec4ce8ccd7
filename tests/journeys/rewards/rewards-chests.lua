-- The chest for five levels: its main half is the player's whatever happens, its bonus only for a video or a purchase.
require "way/veteran"

local function solveToChest()
    dismiss()
    if screen() == "menu" then play() end
    dismiss()
    solve()
    runUntil(function() return visible "RewardScreen/CollectButton" end)
    run(0.4)
end

local function awaitEnd()
    runUntil(function() return not visible "RewardScreen" end)
end

local function chestCoins()
    local sum = 0
    for _, change in ipairs(reports "coins_change") do
        if change.source:find "^reward_chest_level" then sum = sum + change.delta end
    end
    return sum
end

-- Two chests would bring more.
local function isOneChest(gain) return gain >= 15 and gain <= 25 end

-- Beginners are offered no bonus, and the back key does not close the chest.
comeBack(9)
solveToChest()
check(isOneChest(chestCoins()), "paid " .. chestCoins())
check(not visible "BonusButton")
back()
run(0.5)
tap "RewardScreen/CollectButton"
awaitEnd()
check(isOneChest(chestCoins()) and saved "_RewardCompleteLevelId_en" == 15)
dismiss()
tapSoon "ContinueButton"
runUntil(function() return level() == 11 end)
dismiss()
solve()
runUntil(function() return visible "ChestProgress" and text "ChestProgress/Count" == "1/5" end)

-- A video that is missing or closed early changes nothing. A watched one pays once.
comeBack(19)
solveToChest()
local before = belongings()
for _, how in ipairs{"none", "closed"} do
    videos(how)
    tap "BonusButton"
    run(4)
    check(belongings() == before and visible "RewardScreen/CollectButton", how)
end
videos "watched"
tap "BonusButton"
awaitEnd()
check(belongings() ~= before and reported "reward_chest_video_finished" == 1)

-- The last chest of the row holds more than the others, also without its bonus. That is sold, and offered once more at a
-- lower price, even after a double tap.
comeBack(19, {saved = {_RewardSequenceIndex = 4, _RewardChestInAppShowNumber = 2, _IsGameElementUnLock_SeaHorse_en = 1}})
solveToChest()
check(chestCoins() > 25, "the last chest holds " .. chestCoins())
before = coins()
check(text "BonusButton" == "€1.99")
tap "BonusButton"
tapSoon "PurchaseSheet/CancelButton"
run(1)
online(false)
run(2)
tap "BonusButton"
run(1)
online(true)
run(3)
tap "RewardScreen/CollectButton"
press "RewardScreen/CollectButton"
release()
run(0.5)
check(coins() == before and text "Confirmation/BonusButton" == "€0.99")
tap "Confirmation/BonusButton"
tapSoon "PurchaseSheet/PayButton"
awaitEnd()
check(coins() >= before + 500 and saved "_WasLastInAppChestPurchasingDiscounted" == 1)
check(saved "_IsInAppPurchased" == 0 and saved "_RewardChestInAppShowNumber" == 0)

-- After the lower price was refused, the next chest is sold at the full price again.
comeBack(19, {saved = {_RewardSequenceIndex = 4, _RewardChestInAppShowNumber = 2, _IsGameElementUnLock_SeaHorse_en = 1}})
solveToChest()
tap "RewardScreen/CollectButton"
tapSoon "Confirmation/CollectButton"
awaitEnd()
save("_RewardSequenceIndex", 4)
save("_RewardCompleteLevelId_en", 21)
dismiss()
tapSoon "ContinueButton"
runUntil(function() return level() == 21 end)
solveToChest()
tap "BonusButton"
tapSoon "PurchaseSheet/PayButton"
awaitEnd()
check(saved "_IsInAppPurchased" == 1 and saved "_WasLastInAppChestPurchasingDiscounted" == 0)

-- Killed anywhere between the last word and the end of the chest, the player gets exactly one.
comeBack(9)
enterLevel()
before = coins()
keepMoments(long() and 1 or 90)
solve()
runUntil(function() return visible "RewardScreen" end)
dismiss()
for moment in eachKill() do
    dismiss()
    play()
    reach(12)
    local gain = coins() - before
    check(isOneChest(gain) and saved "_RewardSequenceIndex" == 1, "killed at " .. moment .. ": " .. gain)
end

-- A player who always closes the game right after the last word gets every chest later, one after each level.
comeBack(9)
for _ = 1, 6 do
    enterLevel()
    solve()
    comeAgain()
end
for _, target in ipairs{15, 20} do
    solveToChest()
    check(saved "_RewardCompleteLevelId_en" == target, saved "_RewardCompleteLevelId_en")
    comeAgain()
end

-- The chest is still due after the player has tried another language.
comeBack(10, {saved = {_IsNeedUpdateRewardLevel_en = 0, _RewardCompleteLevelId_en = 10, _LevelPackAmount_en = 5}})
dismiss()
language "de"
run(1)
language "en"
run(1)
solveToChest()
check(saved "_RewardCompleteLevelId_en" == 15)

-- With the resource balance switched on, the helm, the bottle and the chest give more to a poor player.
comeBack(34, {saved = {_Segment_en = "Slow", _CurrentBonusWordsProgreessen = 10}})
local balance = documents().resource_balance_system_config
remote("resource_balance_system_config",
    (balance:gsub('"version":"%d+', '"version":"9'):gsub('"Enabled":false', '"Enabled":true')))
enterLevel()
tapSoon "RouletteButton"
tapSoon "SpinButton"
runUntil(function() return visible "RouletteDialogController/Buttons" end)
dismiss()
tapSoon "Bottle"
tapSoon "ExtraWords.Take"
run(3)
solveToChest()
local raised = {}
for _, report in ipairs(reports "rbs_reward_applied") do
    check(report.final_expected_value.delta_expected_value + 0 > 0)
    raised[#raised + 1] = report.mechanic_id
end
check(table.concat(raised, " ") == "Roulette BonusWordsRewarded LevelCompletionRewarded", table.concat(raised, " "))

-- A row of chests that is too long for the screen is not shown.
comeBack(9)
remote("reward_chest_mechanic_config", {version = "9.0", config = {sequence_lenth = 2000000000}})
solveToChest()
check(not visible "ChestRow" and chestCoins() > 0)
dismiss()

-- A document without a pack size changes nothing.
comeBack(9)
dismiss()
remote("level_completion_reward_config", {version = "9.0", config = {LevelPackAmount = 0}})
run(1)
check(#exceptions() == 1)
play()
reach(11)
check(reported "reward_chest_window_open" == 1 and saved "_RewardCompleteLevelId_en" == 15)
