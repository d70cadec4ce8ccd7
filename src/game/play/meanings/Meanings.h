#pragma once

class Container;

// Binds what finds and shows the meanings of words.
void InstallMeanings(Container& scene);
