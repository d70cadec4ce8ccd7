-- A new player on the way through the first ten minutes. Each station begins with one of these.

-- Kinds of screens, each in a language of its own.
screens = {
    {language = "en", size = "1080x1920"},
    {language = "de", size = "1080x2520"},
    {language = "ru", size = "1536x2048"},
}

-- For journeys that only look: a long run adds the other languages, on a small phone because pictures take time.
function screensInAllLanguages()
    local all = {table.unpack(screens)}
    for _, language in ipairs(long() and {"fr", "es", "pt", "it", "uk"} or {}) do
        all[#all + 1] = {language = language, size = "405x720"}
    end
    return all
end

local place, stop

-- On the first launch.
function beginOn(screen)
    start(screen)
    place, stop = screen.language, 0
end

-- Plays on up to the first touch of a level.
function reach(number)
    runUntil(function() return visible "Wheel" end)
    while level() < number do
        local before = level()
        dismiss()
        solve()
        runUntil(function()
            if visible "ContinueButton" and not pcall(tap, "ContinueButton") then dismiss() end
            return level() > before
        end)
    end
    dismiss()
    runUntil(function() return pcall(tap, "Wheel") end)
    run(1)
end

-- Stops and looks: the pictures of a station are counted, those of one stop in several languages lie side by side.
function look(name, language)
    stop = stop + 1
    local file = stop .. "-" .. name .. "-" .. (language or place)
    picture(file .. ".png")
    check(#faults() == 0, file .. ": " .. table.concat(faults(), " | "))
end
