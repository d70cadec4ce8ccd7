-- One game on two devices that both stay open: whatever is done on one is there on the other.
require "way/veteran"
require "way/cloud"

local account
local function pair()
    comeBack(40, {server = true})
    dismiss()
    check(cloudSave("Ann", phrase))
    account = "users/" .. userId()
    player("tablet", deviceAt(3))
    toMenu()
    check(cloudSave("Ann", phrase) and levelsPassed() == 40)
    run(3)
    dismiss()
end

-- A new phone in another language switches to the player's language after the first sign-in, and never again by itself.
pair()
player("new phone", {language = "de"})
run(6)
check(cloudSave("Ann", phrase))
run(5)
check(levelsPassed() == 40 and saved "_LocaleName" == "en")
language "de"
player "first"
earn(10)
run(4)
player "new phone"
run(8)
check(saved "_LocaleName" == "de")

-- Of two games with the same number of levels, the richer one stays, even if its player leaves right after signing in.
player("old phone", deviceAt(40))
toMenu()
earn(1000)
local rich = coins()
tapSoon "SettingsButton"
tapSoon "Dialog.Settings.RestoreProgress"
runUntil(function() return visible "SignInSheet" end)
trySheet("Ann", phrase, "SignInButton")
run(5)
check(coins() == rich and cloudCopy().GeneralSettings.Coins == rich)

-- Levels that are played by turns on both devices all count.
pair()
for turn = 1, 4 do
    player(turn % 2 == 1 and "first" or "tablet")
    run(3)
    dismiss()
    if visible "ContinueButton" then tapSoon "ContinueButton" run(3) dismiss() else enterLevel() end
    finishLevel()
    check(levelsPassed() == 40 + turn, "level " .. turn)
end

-- So does an evening without a new level, even if the other device is closed. Afterwards neither device saves again.
player "first"
kill()
player "tablet"
earn(1000)
run(4)
local rich = coins()
check(cloudCopy().GeneralSettings.Coins == rich, "coins earned after a level was saved were not saved")
shells(60)
run(4)
check(cloudCopy().Aquariums.Shells == 60)
player "first"
restart()
awaitMenu()
run(3)
check(coins() == rich)

-- So does what the player gains while offline, and just before putting a device away.
player "tablet"
online(false)
earn(10)
run(4)
online(true)
run(2)
earn(10)
pause()
player "first"
run(8)
check(coins() == rich + 20)
player "tablet"
resume()

-- Shells belong to a language, whichever is played on the other device.
player "tablet"
language "de"
shells(5)
run(4)
player "first"
run(8)
check(shells() == 60)
language "de"
check(shells() == 5)
language "en"
run(30)
local saveTime = cloudCopy()["!SaveTime"]
run(120)
check(cloudCopy()["!SaveTime"] == saveTime, "the devices keep answering each other's saves")

-- A level that was played while signed out counts, whatever has happened to the account meanwhile.
check(cloudSave(false))
dismiss()
enterLevel()
finishLevel()
player "tablet"
earn(1000)
run(4)
player "first"
check(cloudSave("Ann", phrase) and levelsPassed() == 45)
comeAgain()

-- A save that support has repaired reaches the player in the middle of a level, and the other device, even if it takes
-- levels away.
dismiss()
enterLevel()
swipe(words()[1])
local copy = cloudCopy()
copy.GeneralSettings.Coins, copy.GeneralSettings.Levels.en, copy["!ForceLoad"] = 5000, 35, true
setDocument(account, copy)
run(8)
check(levelsPassed() == 35 and coins() == 5000 and not cloudCopy()["!ForceLoad"])
player "tablet"
run(8)
check(levelsPassed() == 35 and coins() == 5000)

-- An account that was deleted on one device does not come back by itself, and a new game begun there does not replace
-- the game on another device. Signing in there again creates a new save from its own game.
setDocument(account, nil)
kill()
player("new phone", deviceAt(1))
toMenu()
check(cloudSave("Ann", phrase) and levelsPassed() == 1)
player "tablet"
restart()
run(1)
comeAgain()
run(10)
check(visible "WarningDialogController" and saved "_FirestoreProgressSaveStatus" == 0)
dismiss()
saveToCloud()
run(5)
check(not document(account) and levelsPassed() == 35)
check(cloudSave("Ann", phrase) and cloudCopy().GeneralSettings.Levels.en == 35)

-- A friend who signs in on this device finds their own smaller game and nothing else, even if its owner has just earned
-- something, or a child has played a few levels while signed out. The owner then finds their own game again.
player("friend", deviceAt(5))
toMenu()
check(cloudSave("Bob", phrase))
player "tablet"
run(4)
dismiss()
save("_QuestsComplete", '{"_":["a01"]}')
save("_DepthsSecrets_LevelIden", 11)
save("_DailyLevelMonthInfo2026-3en", '{"IsCompleted":true}')
save("_ProgressWordsFound_en", 500)
earn(15)
local rich = coins()
check(cloudSave(false))
run(2)
save("_l_TotalLevelId_en", protected(38))
saveToCloud()
check(cloudSave("Bob", phrase) and levelsPassed() == 5)
local his = cloudCopy()
check(not his.Quests.Complete[1] and his.DepthSecrets.State.en.LevelId == 0 and not his.DailyLevel.MonthInfo.en
    and not his.PlayerProgress.Progress.en, "the friend's account has the owner's progress")
run(4)
dismiss()
check(cloudSave(false))
run(2)
check(cloudSave("Ann", phrase) and levelsPassed() == 35 and coins() == rich)

-- What an earlier visit has left on this device must not affect levels that were played elsewhere: a begun level does
-- not keep the Star Day from the next one, and no chest of another language comes twice.
dismiss()
language "en"
run(3)
enterLevel()
save("_IsNeedUpdateRewardLevel_de", 0)
save("_RewardCompleteLevelId_de", 10)
local further = cloudCopy()
further.GeneralSettings.Levels.en, further.GeneralSettings.Levels.de = 37, 16
setDocument("users/" .. userId(), further)
run(8)
dismiss()
starDay()
enterLevel()
check(levelsPassed() == 37 and #nodes "CoinStar" > 0)
language "de"
run(3)
enterLevel()
finishLevel()
check(levelsPassed "de" == 17 and saved "_RewardCompleteLevelId_de" == 20)
for _, change in ipairs(reports "coins_change") do check(not change.source:find "level_pack", "a second chest came") end
