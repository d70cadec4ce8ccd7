-- Things on the letters with their tips, and the regatta in all its states, in three languages and formats.
require "way/letters"

for _, format in ipairs(screensInAllLanguages()) do
    local look = looker(format.language)
    local function options(date) return {language = format.language, size = format.size, date = date} end

    for _, mechanic in ipairs{"RedStar", "Octopus", "TwoFishes"} do
        comeBack(firstWith[mechanic], options "2026-03-04T10:00:00")
        enterLevel()
        save("_IsTutorialShown_" .. mechanic .. "_" .. format.language, 0)
        restart()
        awaitMenu()
        dismiss()
        play()
        runUntil(function() return visible "EventMechanicTutorial/CharacterTutorial" end)
        run(0.5)
        look(mechanic .. "-tip")
        dismiss()
        swipe(markPlaces()[1].word)
        run(1.1)
        if long() then look(mechanic .. "-open") end
    end

    comeBack(33, options "2026-03-06T10:00:00")
    dismiss()
    play()
    runUntil(function() return visible "StartButton" end)
    run(1)
    look "invitation"
    tap "StartButton"
    run(2.5)
    look "explanation"
    dismiss()
    look "buoys"
    buoys(26)
    returnAt "2026-03-07T20:00:00"
    dismiss()
    run(2)
    look "menu"
    tapSoon "ContestButton"
    runUntil(function() return visible "RewardScreen/CollectButton" end)
    tapSoon "RewardScreen/CollectButton"
    runUntil(function() return not visible "RewardScreen" end)
    look "race"
    buoys(200)
    clock "2026-03-08T16:00:01"
    for _, name in ipairs{"second-chest", "prize"} do
        runUntil(function() return visible "RewardScreen/CollectButton" end)
        run(1)
        if name == "prize" then look(name) end
        tapSoon "RewardScreen/CollectButton"
        runUntil(function() return not visible "RewardScreen" end)
    end
    look "won"
end
