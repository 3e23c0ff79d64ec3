// One game runs at a time in a process, and so does one test.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
