-- Shells come with levels and fill one aquarium after another; no chest is lost or paid twice on the way.
require "way/aquarium"

local aquariums = {"Italy", "France", "PirateBay", "Circus", "London"}

local function solveLevel()
    dismiss()
    solve()
    runUntil(function() return visible "FinalScreen/ContinueButton" end)
    run(4)
end

-- The counter is locked at first, then explains itself once.
comeBack(4)
dismiss()
play()
solveLevel()
tap "FinalScreen/Shells"
run(0.5)
check(shells() == 1 and reported "locked_button_click" == 1 and text("NotificationDialog"):find "6")
tap "FinalScreen/ContinueButton"
reach(6)
solveLevel()
check(visible "AquariumMetaInfoDialogController")
dismiss()
check(visible "Shells/TutorialCursor")

-- The player buys something from the final screen. With too few shells for the next item, a dialog leads to the next
-- level.
tap "FinalScreen/Shells"
decorate()
runUntil(function() return text "StarsCount" == "1" end)
check(shells() == 0 and saved "AquariumState_Italy" == "fish_clown")
decorate()
tapSoon "ConfirmButton"
runUntil(function() return level() == 7 and #dialogs() == 0 end)
check(countBought "Italy" == 1)

-- The first aquarium is filled from the final screen, the others on their page.
solveLevel()
check(#dialogs() == 0 and not visible "Shells/TutorialCursor")
shells(908)
tap "FinalScreen/Shells"
local before = coins()
for number, aquarium in ipairs(aquariums) do
    for _ = countBought(aquarium) + 1, 14 do
        runUntil(function()
            pcall(tap, "RewardScreen/CollectButton")
            return pcall(tap, "DecorateButton")
        end)
        tapSoon "Offer1/Price"
    end
    local last = number == #aquariums and "AquariumEndDialogController" or "AquariumComplete/ContinueButton"
    runUntil(function()
        pcall(tap, "RewardScreen/CollectButton")
        return visible(last)
    end)
    run(1)
    if number < #aquariums then
        back()
        tapSoon(last)
        runUntil(function() return text "StarsCount" == "0" end)
    end
    if number == 1 then
        tapSoon "AquariumScreenDialogController/BackButton"
        tapSoon "FinalScreen/ContinueButton"
        reach(8)
        back()
        awaitMenu()
        dismiss()
        before = coins() - 80
        visitAquarium()
        check(text "AquariumTitle" == "Coral Garden", text "AquariumTitle")
        -- Looking back at the full aquarium does not change the number on the tab.
        tap "PreviousAquarium"
        run(1)
        check((text "NavBar/Aquariums"):find "2", text "NavBar/Aquariums")
        tap "NextAquarium"
        run(1)
    end
end
dismiss()
check(shells() == 0 and coins() == before + 400, coins() - before)
check(reported "aq_chest_progress" == 15 and reported "aq_complete_screen_click" == 4)
for number = #aquariums, 1, -1 do
    check(not visible "DecorateButton" and visible "NextAquarium" == (number < #aquariums))
    if long() then picture(aquariums[number] .. ".png") end
    if number > 1 then tap "PreviousAquarium" end
    run(1)
end
check(reported "aq_chest_progress" == 15)

-- The game is killed around the purchase that reaches a target: the item is paid for once, and its chest comes once.
comeBack(7, {saved = {AquariumState_Italy = "fish_clown"}})
dismiss()
shells(2)
visitAquarium()
tap "NextAquarium"
check(reports("aq_change_click")[1].next == "locked")
tap "DecorateButton"
run(1)
keepMoments(long() and 1 or 50)
tap "Offer1/Price"
runUntil(function() return visible "RewardScreen/CollectButton" end)
for moment in eachKill() do
    dismiss()
    visitAquarium()
    if shells() == 2 then decorate() end
    run(3)
    dismiss()
    check(shells() == 0 and countBought "Italy" == 2 and coins() == 360, "killed at " .. moment .. ": " .. coins())
end

-- Each language has its own shells. Changing the language during a purchase charges neither of them.
comeBack(7, {saved = {AquariumState_Italy = "fish_clown"}})
dismiss()
shells(2)
visitAquarium()
tap "DecorateButton"
run(1)
tap "Offer1/Price"
language "de"
run(2)
check(shells() == 0 and countBought "Italy" == 1, shells())
language "en"
check(shells() == 2)

-- If the explanation was shown in another language, or the game was killed during it, the hand still appears, and then
-- the next tip.
comeBack(12, {saved = {_AquariumInfoDialogShown = 1}})
enterLevel()
solveLevel()
check(#dialogs() == 0 and visible "Shells/TutorialCursor")
tap "FinalScreen/ContinueButton"
run(1)
solveLevel()
check(visible "RuvuvovodTutorialDialogController")

-- Each visit brings one of the chests that are still owed, but only when their aquarium is in view.
local full = "fish_clown;coral_fan;fish_surgeon;kelp;fish_angel;columns;fish_lagoon;amphorae;fish_sun;helmet;turtle;" ..
    "arch;dolphin;temple;mermaid"
comeBack(7, {saved = {AquariumState_Italy = full, _AquariumLastActive = "Atlantis"}})
enterLevel()
back()
awaitMenu()
dismiss()
check(coins() == 350)
for _, total in ipairs{360, 380, 430} do
    visitAquarium()
    dismiss()
    check(coins() == total, coins())
    tab "Main"
    run(1)
end

-- The page is set up again during its celebration, as when a copy arrives from another device. It still leads to the
-- next aquarium.
comeBack(7, {saved = {AquariumState_Italy = full, _AquariumCurrentTargetId = protected(2)}})
dismiss()
visitAquarium()
runUntil(function()
    pcall(tap, "RewardScreen/CollectButton")
    return visible "AquariumComplete/ContinueButton"
end, 30)
run(2)
language "de"
language "en"
tapSoon "NextAquarium"
tapSoon "DecorateButton"

-- A newer document has fewer chests than the player has opened. After its last chest the next aquarium opens all the
-- same.
comeBack(7, {saved = {AquariumState_Italy = full, _AquariumCurrentTargetId = protected(7)}})
remote("aq_config", {version = "9.0", config = {StarsFactor = {1}, ProgressbarRewards = {{chest_id = "one",
    get_bonus_type = "RewardedVideo", reward = {{reward_slot_type = "Main", slot_config = {Coins = {30}}}}}}}})
run(1)
comeAgain()
dismiss()
visitAquarium()
dismiss()
check(coins() == 380 and text "AquariumTitle" == "Coral Garden", coins())

-- A document whose targets have no chests changes nothing.
comeBack(7, {saved = {AquariumState_Italy = "fish_clown"}})
remote("aq_config", {version = "9.0", config = {StarsFactor = {0.5, 1}}})
run(1)
check(#exceptions() == 1)
dismiss()
play()
solveLevel()
dismiss()
shells(2)
tap "FinalScreen/Shells"
decorate()
run(3)
check(countBought "Italy" == 2 and visible "StarsCount" and visible "RewardScreen")

comeBack(7)
shells(300)
for seed = 1, long() and 10 or 1 do
    dismiss()
    if screen() ~= "menu" then back() end
    awaitMenu()
    -- The hands may have chosen a language in which the aquarium is still locked.
    language "en"
    dismiss()
    visitAquarium()
    tapSoon "DecorateButton"
    fumble(80, seed)
end
dismiss()
